using Tilewind.Core.Components;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Pages;

/// <summary>The avatars and place labels of an event's info layout, from the first place.</summary>
public sealed class CompetitionInfoLayout : QzvComponent
{
    [Authored]
    internal List<AsyncAvatar> _avatarImages = [];

    [Authored]
    internal List<UiText> _placesTexts = [];

    public IReadOnlyList<AsyncAvatar> GetAvatarImages() => _avatarImages;

    public IReadOnlyList<UiText> GetPlacesTextGraphics() => _placesTexts;
}
