namespace Tilewind.Ui.Lists.Templated;

/// <summary>A row of a <see cref="RecyclingScrollListAdvanced"/>.</summary>
public interface IScrollable
{
    /// <summary>Binds the row to a list index.</summary>
    void InitItem(int itemId);

    /// <summary>Releases the binding before the row goes back to the pool.</summary>
    void UninitItem();
}
