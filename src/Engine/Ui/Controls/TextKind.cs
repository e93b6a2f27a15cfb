namespace Engine.Ui.Controls;

/// <summary>Which characters a text field takes, and whether it shows them.</summary>
public enum TextKind
{
    Any,
    WholeNumber,
    DecimalNumber,
    EmailAddress,

    /// <summary>Accepts all characters and displays them as dots.</summary>
    Password,
}
