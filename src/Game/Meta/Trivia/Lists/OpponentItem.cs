using Tilewind.Core.Components;
using Tilewind.Player;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>The base of the list's rows, with the other player's avatar and name.</summary>
public abstract class OpponentItem : QzvComponent
{
    [Authored]
    internal AsyncAvatar _avatar = null!;

    [Authored]
    internal SceneObject _favoriteMark = null!;

    /// <summary>Holds the lines of text beside the avatar.</summary>
    [Authored]
    internal UiRect _lines = null!;

    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal Transform _floatingTextAnchor = null!;

    protected void SetupOpponent(string? name, AvatarInfo avatar, bool favorite)
    {
        _avatar.Setup(avatar);
        _favoriteMark.SetActive(favorite);
        _nameText.Text = RichText.Escape(name ?? "");
    }
}
