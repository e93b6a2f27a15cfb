namespace Tilewind.Ui.Modals.Messages;

/// <summary>The buttons of a message.</summary>
[Flags]
public enum GenericStatusButtonTypes
{
    ButtonTypeOk = 2,
    ButtonTypeClose = 4,

    /// <summary>There is no way out but OK.</summary>
    ButtonTypeOkOnly = 8,
}
