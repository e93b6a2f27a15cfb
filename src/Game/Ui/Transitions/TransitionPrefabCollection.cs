/*
 * Rotates through its templates by a static counter. The first collection created gives it a
 * random start; each Show moves it on by one and copies the template found there on first use,
 * keeping the copy for later. Index picks the child that Show, Hide and OnHidden act on, and needs
 * at least one template.
 */
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Transitions;

/// <summary>Shows one of several templates each time, in turn.</summary>
public sealed class TransitionPrefabCollection : TransitionPrefab
{
    private static readonly ProcessValue<bool> s_wasRandomized = new(false);

    /// <summary>The position in the rotation of templates, shared by all collections.</summary>
    private static readonly ProcessValue<int> s_globalIterationIndex = new(-1);

    [Authored]
    internal List<SceneObject> _prefabs = [];

    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal LocalizedTextPro _title = null!;

    private TransitionPrefab?[] _instantiatedTransitionPrefabs = [];

    /// <summary>
    /// With three templates, counters 2, 3 and 4 give 2, 0 and 1.
    /// </summary>
    private int Index => s_globalIterationIndex.Value % _prefabs.Count;

    public override void Show()
    {
        // Must come before the counter moves: if a cover is still up, this hides it through
        // Current, which would otherwise look up the next child.
        base.Show();
        s_globalIterationIndex.Value++;
        TransitionPrefab child = _instantiatedTransitionPrefabs[Index] ??= Instantiate(_prefabs[Index]);
        child.Show();
        _title.SceneObject.SetActive(child.TransitionNameKey.Length > 0);
        _title.SetTextId(child.TransitionNameKey);
    }

    public override void Hide(bool immediately)
    {
        Current()?.Hide(immediately);
        base.Hide(immediately);
    }

    public override void OnHidden()
    {
        base.OnHidden();
        // Cuts off a child whose own leaving clip is still running.
        Current()?.Hide(immediately: true);
    }

    public void ShownAnimationHandler() => OnShown();

    public void HiddenAnimationHandler() => OnHidden();

    protected override void OnCreated()
    {
        base.OnCreated();
        _instantiatedTransitionPrefabs = new TransitionPrefab?[_prefabs.Count];
        if (s_wasRandomized.Value)
            return;

        s_globalIterationIndex.Value = ShowRandom.Between(0, _prefabs.Count);
        s_wasRandomized.Value = true;
    }

    /// <summary>
    /// Null before the counter is set, or while there is no living child at Index.
    /// </summary>
    private TransitionPrefab? Current() =>
        s_globalIterationIndex.Value < 0 ? null : _instantiatedTransitionPrefabs.ElementAtOrDefault(Index).OrNull();

    private TransitionPrefab Instantiate(SceneObject template)
    {
        TransitionPrefab child = Templates.Copy(template, _root, active: true).Get<TransitionPrefab>()!;
        child.Hide(immediately: true);
        return child;
    }
}
