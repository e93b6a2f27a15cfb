/*
 * Builds a row of three dots at x -44, 0 and 44, with the card's own image switched off behind
 * them.
 */
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>Marks a gap in the places.</summary>
public sealed class EventLeaderboardDotsItemView : LoopScrollListItem
{
    internal void Build(UiBuilder ui, SceneObject card)
    {
        card.Get<UiImage>()!.Enabled = false;
        for (int i = -1; i <= 1; i++)
            ui.Icon(card, "Dot", "dot", 28, new(i * 44, 0));
    }
}
