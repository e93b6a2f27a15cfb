namespace Tilewind.Ui.Widgets;

/// <summary>The moment at which a button begins to listen to the back key.</summary>
public enum InitializeOrderType
{
    Default = 0,

    /// <summary>A frame later, above those that appear together with it.</summary>
    Late = 1,
}
