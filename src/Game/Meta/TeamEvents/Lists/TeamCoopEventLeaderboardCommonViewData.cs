using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.CompetitionScreens;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>What all rows of one list share.</summary>
public sealed record TeamCoopEventLeaderboardCommonViewData(
    TeamEvent Event, IGameEventResourceManager Resources, IOverlayDialogManager Dialogs)
{
    /// <summary>Loads the icon of the event's score into an image.</summary>
    public void ShowEventSprite(UiImage image) =>
        Resources.ShowSprite(Event.Uid, GameEventResKeys.TeamCoopGameEventIcon, "TeamCoopGameEventIcon", image);
}
