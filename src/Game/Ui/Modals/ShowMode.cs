namespace Tilewind.Ui.Modals;

/// <summary>Decides when a requested modal is shown.</summary>
public enum ShowMode
{
    /// <summary>The modal opens on top of the others as soon as nothing blocks it.</summary>
    Immediate = 0,

    /// <summary>The modal waits until no other is on screen.</summary>
    Delayed = 1,
}
