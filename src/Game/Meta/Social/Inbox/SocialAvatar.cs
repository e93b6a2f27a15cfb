using Tilewind.Core.Components;

namespace Tilewind.Meta.Social.Inbox;

/// <summary>The picture and the name of another player, for its owner to fill.</summary>
public sealed class SocialAvatar : QzvComponent
{
    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal UiText _nameText = null!;
}
