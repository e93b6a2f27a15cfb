/*
 * Shows one store tab with its icon, title, notifier badge and selected state. Init fills the tab
 * and sets its first state, and Select and Deselect later change only that state. These paths meet
 * in ShowState, which swaps the two holders at once and lets the icon scale follow as a tween.
 */
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Store.Views;

/// <summary>One tab of the store. Its icon grows while it is selected.</summary>
public sealed class IapCategoryView : QzvComponent
{
    private const float SelectedScale = 1.2f;
    private const double GrowSeconds = 1;

    [Authored]
    internal UiButton _selectButton = null!;

    [Authored]
    internal AsyncLoadableImage _thumbnailImage = null!;

    /// <summary>The name on the open tab and on the closed one.</summary>
    [Authored]
    internal UiText[] _tabNames = [];

    [Authored]
    internal SceneObject _selectedHolder = null!;

    [Authored]
    internal SceneObject _deselectedHolder = null!;

    [Authored]
    internal NotifierWidget _notifierWidget = null!;

    public UiButton SelectButton => _selectButton;

    public void Init(string icon, string title, bool selected, INotifierStatus? notifier)
    {
        // Set on both paths, so a tab that is initialised again without a notifier loses its
        // earlier badge.
        _notifierWidget.SceneObject.SetActive(notifier is not null);
        if (notifier is not null)
            _notifierWidget.Init(notifier);

        Array.ForEach(_tabNames, label => label.Text = title);
        _thumbnailImage.Show(icon);
        ShowState(selected);
    }

    public void Select() => ShowState(isSelected: true);

    public void Deselect() => ShowState(isSelected: false);

    private void ShowState(bool isSelected)
    {
        _selectedHolder.SetActive(isSelected);
        _deselectedHolder.SetActive(!isSelected);
        // A quick Select and Deselect would otherwise leave two tweens pulling the same icon
        // towards 1.2 and 1.
        this.StopTweens();
        _thumbnailImage.Transform.ScaleTo(isSelected ? SelectedScale : 1, GrowSeconds)
            .WithEase(Ease.OutBack)
            .OwnedBy(this)
            .Unscaled();
    }
}
