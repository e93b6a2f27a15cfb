namespace Tilewind.Ui.Modals;

/// <summary>When a modal shows.</summary>
public enum ShowMode
{
    /// <summary>On top of whatever is there, as soon as nothing holds it back.</summary>
    Immediate = 0,

    /// <summary>When no other modal is on screen.</summary>
    Delayed = 1,
}
