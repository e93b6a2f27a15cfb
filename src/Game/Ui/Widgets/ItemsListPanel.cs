/*
 * Builds its items by copying hidden templates into the rows, and rebuilds them all on each
 * change. Both Setup overloads store their data and call Refresh, which picks ShowGoals or
 * ShowRewards by the list that is not null. Those clear the old items, create and fill the new
 * ones, and finish by switching the rows and arranging the layout. Subclasses can change how a
 * goal becomes an item by overriding Create, and CopyItem records each copy so that CleanList can
 * destroy it.
 */
using Engine.Clips;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Goals;
using Tilewind.Ui.Currencies;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Ui.Widgets;

/// <summary>Goals or rewards in one or two rows.</summary>
public class ItemsListPanel : QzvComponent
{
    private const int ItemsInFirstRow = 2;
    private const string Outro = "Outro";

    [Authored]
    internal SceneObject _item = null!;

    [Authored]
    internal SceneObject? _specialItem;

    [Authored]
    internal Transform? _row1;

    [Authored]
    internal Transform? _row2;

    [Authored]
    internal UiLayoutGroup? _customLayoutGroup;

    /// <summary>
    /// Holds only the animators of rewards that brought their own frames, so the outro is not
    /// triggered on other items.
    /// </summary>
    private readonly List<Animator> _spriteAnimators = [];
    private List<ItemListPanelViewData>? _lastCurrencyViewDatas;
    private List<GoalViewData>? _lastGoalViewDatas;
    private Action<SceneObject, ItemListPanelViewData>? _setupDelegate;

    /// <summary>The item objects that are currently shown.</summary>
    public List<SceneObject> CreatedItems { get; } = [];

    public void Setup(IEnumerable<GoalViewData> goals)
    {
        // Copied into a list so that Refresh can run again later without enumerating the source a
        // second time.
        _lastGoalViewDatas = [.. goals];
        // At most one of the two lists is set, since Refresh looks at the rewards first and would
        // otherwise ignore these goals.
        _lastCurrencyViewDatas = null;
        _setupDelegate = null;
        Refresh();
    }

    /// <param name="rewards">The rewards to show.</param>
    /// <param name="setupItem">Called for each item that is created.</param>
    public void Setup(IEnumerable<ItemListPanelViewData> rewards, Action<SceneObject, ItemListPanelViewData>? setupItem)
    {
        _lastCurrencyViewDatas = [.. rewards];
        _lastGoalViewDatas = null;
        _setupDelegate = setupItem;
        Refresh();
    }

    /// <summary>Rebuilds all items.</summary>
    public void Refresh()
    {
        if (_lastCurrencyViewDatas is not null)
            ShowRewards(_lastCurrencyViewDatas);
        else if (_lastGoalViewDatas is not null)
            ShowGoals(_lastGoalViewDatas);
    }

    public void TriggerSpriteAnimation()
    {
        // An item may have been destroyed elsewhere, so each animator is checked before it is
        // triggered.
        foreach (Animator animator in _spriteAnimators)
            animator.OrNull()?.SetTrigger(Outro);
    }

    public void CleanList()
    {
        _spriteAnimators.Clear();
        foreach (SceneObject item in CreatedItems)
            item.OrNull()?.DestroyNow();

        CreatedItems.Clear();
    }

    public void RefreshLayout() => _customLayoutGroup.OrNull()?.ArrangeNow();

    /// <param name="goal">The goal to show.</param>
    /// <param name="index">Its place in the list.</param>
    /// <param name="isZeroGoal">Whether another goal produces more of this one.</param>
    protected virtual void Create(GoalViewData goal, int index, bool isZeroGoal) =>
        CopyItem(_item, ParentOf(index)).Get<UICurrencyBaseComponent>()!.Setup(goal.Sprite, goal.TotalCount);

    protected SceneObject CopyItem(SceneObject template, Transform? parent)
    {
        SceneObject item = Templates.Copy(template, parent);
        // The templates are deactivated in OnCreated, so a copy has to be switched on here.
        item.SetActive(true);
        CreatedItems.Add(item);
        return item;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _item.SetActive(false);
        _specialItem.SetActiveSafe(false);
    }

    private static bool IsLeft(List<GoalViewData> goals, GoalType type) =>
        goals.Exists(goal => goal.Type == type && goal.LeftCount > 0);

    /// <summary>
    /// Indexes 0 and 1 go to the first row and all later ones to the second; without a second row
    /// everything goes to the first.
    /// </summary>
    private Transform? ParentOf(int index) => index < ItemsInFirstRow || _row2 is null ? _row1 : _row2;

    private void ShowGoals(List<GoalViewData> goals)
    {
        CleanList();
        // The flag is true only if the goal's type has a feeder and a goal of that feeder type in
        // the same list has something left. Once the feeder's LeftCount is 0, the next rebuild
        // passes false.
        for (int i = 0; i < goals.Count; i++)
            Create(goals[i], i, goals[i].Type.GetFeeder() is { } feeder && IsLeft(goals, feeder));

        ShowRows(goals.Count);
    }

    private void ShowRewards(List<ItemListPanelViewData> rewards)
    {
        CleanList();
        for (int i = 0; i < rewards.Count; i++)
        {
            // A special reward falls back to the ordinary template when no special one is
            // assigned.
            SceneObject template = rewards[i].SpecialItem ? _specialItem ?? _item : _item;
            SceneObject item = CopyItem(template, ParentOf(i));
            item.Get<UICurrencyBaseComponent>()!.Setup(rewards[i].Sprite, rewards[i].TotalCount);
            // Frames are used only if the copy has both components: one plays the pictures, the
            // other receives the outro trigger.
            if (rewards[i].SpriteArray is { } frames
                && item.Get<SpriteArrayAnimator>() is { } frameAnimator
                && item.Get<Animator>() is { } animator)
            {
                frameAnimator.SetupSprites(frames);
                _spriteAnimators.Add(animator);
            }

            // Runs after the standard setup, so the caller can override what was set above.
            _setupDelegate?.Invoke(item, rewards[i]);
        }

        ShowRows(rewards.Count);
    }

    private void ShowRows(int count)
    {
        if (_row1 is null)
            QzvDebug.LogError(LogCat.General, "ItemListPanel: Row1 is null");

        // Two items show only the first row, three show both, and an empty list hides both.
        _row1.OrNull()?.SceneObject.SetActive(count > 0);
        _row2.OrNull()?.SceneObject.SetActive(count > ItemsInFirstRow);
        // Comes last, so that the layout is arranged with the final items and rows.
        RefreshLayout();
    }
}
