namespace Tilewind.Ui.Lists.Templated;

/// <summary>The callbacks that run while <see cref="RecyclingScrollListAdvanced.AnimatedMoveItemUpBy"/> lifts a row.</summary>
/// <param name="OnOriginalListItemHidden">Gets the row that the copy stands in for.</param>
/// <param name="OnTargetScaleUp">Gets the copy when it starts to grow.</param>
/// <param name="OnTargetScaleDown">Gets the copy when it lands, and the change of the index, which is negative.</param>
/// <param name="OnOtherItemMoveDown">Gets each passed row as it starts to move down.</param>
public sealed record LiftCallbacks(
    Action<Transform>? OnOriginalListItemHidden = null,
    Action<Transform>? OnTargetScaleUp = null,
    Action<Transform, int>? OnTargetScaleDown = null,
    Action<Transform>? OnOtherItemMoveDown = null);
