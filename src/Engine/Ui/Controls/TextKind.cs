namespace Engine.Ui.Controls;

/// <summary>Which characters a text field takes, and whether it shows them.</summary>
public enum TextKind
{
    Any,
    WholeNumber,
    DecimalNumber,
    EmailAddress,

    /// <summary>Takes everything and shows dots.</summary>
    Password,
}
