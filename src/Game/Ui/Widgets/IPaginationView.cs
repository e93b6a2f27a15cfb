namespace Tilewind.Ui.Widgets;

/// <summary>A row of dots that shows which page of a carousel is current.</summary>
public interface IPaginationView
{
    /// <summary>Raised with the index of a dot that was tapped.</summary>
    event Action<int>? ElementClicked;

    void SetActiveIndex(int index);

    /// <summary>Removes all dots.</summary>
    void Release();
}
