namespace Tilewind.Ui.Modals;

/// <summary>Shows a message with one or two buttons. The callback hears which one was pressed: 1 for OK, 0 for close.</summary>
public abstract partial class GenericModalFactory
{
    /// <summary>Stays open after OK, unless it closes itself.</summary>
    public abstract void ShowWithOkButton(string title, string description, Action<int>? callback, bool autocloseOnOk);

    public abstract void ShowWithOkCloseButton(string title, string description, Action<int>? callback, bool autocloseOnOk);
}
