using Tilewind.Core.Components;

namespace Tilewind.Ui.Widgets.Carousels;

/// <summary>One dot of a <see cref="PaginationView"/>.</summary>
public sealed class PaginationToggleView : QzvComponent
{
    [Authored]
    internal UiImage _activeImage = null!;

    [Authored]
    internal UiButton _button = null!;

    private int _index;

    public UiButton Button => _button;

    /// <summary>The dot's page. Setting it moves the dot to that place among its siblings.</summary>
    public int Index
    {
        get => _index;
        set => Transform.SiblingIndex = _index = value;
    }

    public bool IsActive { get; private set; }

    public void SetActive(bool isActive) => (_activeImage.Alpha, IsActive) = (isActive ? 1 : 0, isActive);
}
