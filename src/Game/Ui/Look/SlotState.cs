namespace Tilewind.Ui.Look;

/// <summary>What the player can do with the thing in a slot.</summary>
public enum SlotState
{
    /// <summary>Some are there: a badge counts them.</summary>
    Owned,

    /// <summary>None is left: a plus leads to more.</summary>
    Empty,

    /// <summary>Will be used.</summary>
    Chosen,

    /// <summary>Comes later: a plate says when.</summary>
    Locked,
}
