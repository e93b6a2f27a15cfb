namespace Tilewind.Ui.Look;

/// <summary>What the player can do with the thing in a slot.</summary>
public enum SlotState
{
    /// <summary>The player owns some; a badge shows how many.</summary>
    Owned,

    /// <summary>The player owns none; a plus leads to more.</summary>
    Empty,

    /// <summary>Will be used.</summary>
    Chosen,

    /// <summary>Comes later: a plate says when.</summary>
    Locked,
}
