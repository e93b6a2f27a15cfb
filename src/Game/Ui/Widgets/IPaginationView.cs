namespace Tilewind.Ui.Widgets;

/// <summary>A row of dots that shows which page of a carousel is current.</summary>
public interface IPaginationView
{
    /// <summary>Raised with the index of a dot that was tapped.</summary>
    event Action<int>? ElementClicked;

    /// <summary>Replaces the dots. Only the template of the first call is used.</summary>
    void Setup(int elementCount, SceneObject paginationToggleViewPrefab);

    void SetActiveIndex(int index);

    /// <summary>Removes all dots.</summary>
    void Release();
}
