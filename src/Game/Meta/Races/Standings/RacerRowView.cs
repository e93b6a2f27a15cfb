using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.Social;
using Tilewind.Player;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Races.Standings;

/// <summary>
/// The part of a row that identifies the racer: the name, the avatar, and the marks for the player and teammates.
/// </summary>
public abstract class RacerRowView : QzvComponent
{
    [Authored]
    internal UiText _nameText = null!;

    [Authored]
    internal AsyncAvatar _asyncAvatar = null!;

    [Authored]
    internal SceneObject _ownPlayerAvatarBgCanvas = null!;

    [Authored]
    internal SceneObject _friendPlayerAvatarBgCanvas = null!;

    [Authored]
    internal Tint _normalNicknameColor = LookColors.Ink;

    [Authored]
    internal Tint _friendNickNameColor = Tint.Parse("2F8A1E");

    private ISocialManager _socialManager = null!;

    /// <summary>Takes the services, and hides the row until it has a racer.</summary>
    public virtual void InitWithContext(IContext context)
    {
        _socialManager = context.Resolve<ISocialManager>();
        SceneObject.SetActive(false);
    }

    public virtual void Hide() => SceneObject.SetActive(false);

    protected void ShowRacer(PlayerRowViewData row)
    {
        bool isTeamMate = !row.IsOwn && _socialManager.IsTeamMate(row.Uid);
        SceneObject.SetActive(true);
        _nameText.Text = row.Name;
        _nameText.Color = isTeamMate ? _friendNickNameColor : _normalNicknameColor;

        // A racer without a country must not keep the flag of the one who held this place before.
        _asyncAvatar._flagImage?.SceneObject.SetActive(!string.IsNullOrEmpty(row.Country));
        _asyncAvatar.Setup(new AvatarInfo(row.Avatar, row.Country));
        _ownPlayerAvatarBgCanvas.SetActive(row.IsOwn);
        _friendPlayerAvatarBgCanvas.SetActive(isTeamMate);
    }
}
