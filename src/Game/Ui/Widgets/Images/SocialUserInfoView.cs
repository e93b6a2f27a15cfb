/*
 * Fills the authored widgets from one player record; the trophies and the avatar are skipped where
 * their widget is not assigned.
 */
using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Formats.Messages.Rpc;
using Tilewind.Player;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Shows a player's name, and optionally their trophies and avatar.</summary>
public sealed class SocialUserInfoView : QzvComponent
{
    [Authored]
    internal UiText _userName = null!;

    [Authored]
    internal UiText? _trophiesNumber;

    [Authored]
    internal AsyncAvatar? _asyncAvatar;

    public void Setup(SocialUserInfo info)
    {
        // Escaped so that markup in a player's name is not applied; a missing name becomes empty
        // text.
        _userName.Text = RichText.Escape(info.Name ?? "");
        _trophiesNumber?.Text = info.Trophies.ToString(CultureInfo.InvariantCulture);
        _asyncAvatar?.Setup(new AvatarInfo(info));
    }
}
