namespace Tilewind.Ui.Lists.Templated;

/// <summary>A list that notifies its owner when rows are bound.</summary>
public interface IScrollableEvents
{
    /// <summary>Raised with the row and its list index after every binding.</summary>
    event Action<IScrollable, int>? OnNextItemInit;
}
