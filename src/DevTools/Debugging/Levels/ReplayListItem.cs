/*
 * Shows one replay record as a card with a single line of text and reports clicks on it. Create
 * builds the card and adds the component; OnClicked then passes the row itself to the
 * OnSelectEvent listeners. A click doesn't change the colour here: that is left to a caller of
 * SetSelected.
 */
using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Levels.Replays;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>The row of one recorded move in the replay panel.</summary>
internal sealed class ReplayListItem : QzvComponent, IClicked
{
    private static readonly Tint s_selected = Tint.Parse("2F6F86");

    public event Action<ReplayListItem>? OnSelectEvent;

    /// <param name="index">The move's number, from 1.</param>
    /// <param name="autoBoosters">The boosters that were placed after the move; those of the first move are left out.</param>
    public static ReplayListItem Create(
        DebugRows list, ReplayLevelSystem.Record record, int index, List<ReplayLevelSystem.AutoBooster>? autoBoosters)
    {
        DebugRows card = list.Card("Move");
        // For index 1 null is passed instead of the boosters, so Describe leaves that part out.
        card.Label($"{index}.  {Describe(record, index > 1 ? autoBoosters : null)}");
        return card.SceneObject.Add<ReplayListItem>();
    }

    public void SetSelected(bool active) => SceneObject.Get<UiImage>()!.Color = active ? s_selected : DebugLayout.Card;

    public void OnClicked(PointerEvent e) => OnSelectEvent?.Invoke(this);

    private static string Describe(ReplayLevelSystem.Record record, List<ReplayLevelSystem.AutoBooster>? autoBoosters)
    {
        // The detail depends on the action: 5 added moves give ": 5", and other actions join their
        // positions with "+". A move without positions gets no detail, not a bare colon.
        string detail = record.PlayerAction switch
        {
            PlayerAction.AddedMoves => $": {record.AddedMoves}",
            PlayerAction.SuperDiscoBall => ": " + record.SuperDiscoBall.ToString(CultureInfo.InvariantCulture),
            _ => record.Positions.Count > 0 ? ": " + string.Join('+', record.Positions) : "",
        };
        // Each booster ends in "; ", the last one too, so two of them read " + A at p; B at q; ".
        // A null or empty list adds nothing.
        string boosters = autoBoosters is { Count: > 0 }
            ? " + " + string.Concat(autoBoosters.Select(static booster => $"{booster.Type} at {booster.Pos}; "))
            : "";
        // The invariant culture keeps the time stamp in the same format whatever the device's
        // language.
        return string.Create(CultureInfo.InvariantCulture, $"{record.PlayerAction}{detail}{boosters} Time: {record.TimeStamp}");
    }
}
