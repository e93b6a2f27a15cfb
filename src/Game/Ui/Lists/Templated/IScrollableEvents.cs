namespace Tilewind.Ui.Lists.Templated;

/// <summary>A list that tells its owner about the binding of rows.</summary>
public interface IScrollableEvents
{
    /// <summary>Raised with the row and its list index after every binding.</summary>
    event Action<IScrollable, int>? OnNextItemInit;
}
