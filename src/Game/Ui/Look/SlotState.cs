namespace Tilewind.Ui.Look;

/// <summary>The states of an item slot.</summary>
public enum SlotState
{
    /// <summary>The player owns some; a badge shows how many.</summary>
    Owned,

    /// <summary>The player owns none; a plus leads to more.</summary>
    Empty,

    /// <summary>Selected for use.</summary>
    Chosen,

    /// <summary>Not unlocked yet. A plate shows the level that unlocks it.</summary>
    Locked,
}
