using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.TeamEvents.Lists;

/// <summary>The line above the members who have not scored.</summary>
public sealed class TeamCoopEventLeaderboardBlueSeparatorItemView : LoopScrollListItem
{
    internal static void Build(UiBuilder ui, SceneObject card)
    {
        card.Get<UiImage>()!.Enabled = false;
        ui.Plate(card, "Title", "TEAM_EVENT_NO_SCORE_YET", 520);
    }
}
