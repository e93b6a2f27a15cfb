namespace Tilewind.Ui.Modals.Messages;

/// <summary>The buttons of a message.</summary>
[Flags]
public enum GenericStatusButtonTypes
{
    ButtonTypeOk = 2,
    ButtonTypeClose = 4,

    /// <summary>Only an OK button, and no other way to close the modal.</summary>
    ButtonTypeOkOnly = 8,
}
