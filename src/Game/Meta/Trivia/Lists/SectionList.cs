using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Trivia.Lists;

/// <summary>A scrolling list of rows under section titles. Rows and titles are reused from one filling to the next.</summary>
public sealed class SectionList : QzvComponent
{
    [Authored]
    internal UiRect _container = null!;

    [Authored]
    internal LocalizedTextPro _titleTemplate = null!;

    private readonly List<Component> _pool = [];
    private readonly List<Component> _inUse = [];

    public bool IsEmpty => _inUse.Count == 0;

    public void Clear()
    {
        foreach (Component item in _inUse)
            item.SceneObject.SetActive(false);

        _pool.InsertRange(0, _inUse);
        _inUse.Clear();
    }

    public void ScrollToTop() => _container.AnchoredPosition = _container.AnchoredPosition with { Y = 0 };

    /// <summary>Appends a title and a row for each record; nothing if there are no records.</summary>
    public void AddSection<TItem, TData>(string titleId, IEnumerable<TData> records, TItem template, Action<TItem, TData> setup)
        where TItem : Component
    {
        foreach ((int index, TData record) in records.Index())
        {
            if (index == 0)
                Take(_titleTemplate).SetTextId(titleId);

            setup(Take(template), record);
        }
    }

    private T Take<T>(T template)
        where T : Component
    {
        T item = _pool.OfType<T>().FirstOrDefault() ?? Templates.Copy(template.SceneObject, _container).Get<T>()!;
        _pool.Remove(item);
        _inUse.Add(item);
        item.Transform.MoveToFront();
        item.SceneObject.SetActive(true);
        return item;
    }
}
