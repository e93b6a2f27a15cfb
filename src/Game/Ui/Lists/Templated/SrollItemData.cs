namespace Tilewind.Ui.Lists.Templated;

/// <summary>A row template of a <see cref="RecyclingScrollListAdvanced"/> and the list indexes that use it.</summary>
[AuthoredRecord]
public sealed class SrollItemData
{
    public SrollItemData(SceneObject template, List<int>? indexsToShow = null, int overridePoolSize = -1)
    {
        Template = template;
        IndexsToShow = indexsToShow ?? [];
        OverridePoolSize = overridePoolSize;
    }

    /// <summary>For copies of templates, which set the fields afterwards.</summary>
    private SrollItemData()
    {
    }

    [Authored]
    public SceneObject Template { get; set; } = null!;

    /// <summary>Empty for the default template, which serves every index that no other template lists.</summary>
    [Authored]
    public List<int> IndexsToShow { get; set; } = [];

    /// <summary>Negative takes the pool size of the list.</summary>
    [Authored]
    public int OverridePoolSize { get; set; }

    public void AddIndexToShow(int index) => IndexsToShow.Add(index);
}
