using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Goals;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Goals;

/// <summary>One goal above the board: its picture and how much is left, or a check.</summary>
public sealed class GoalResourceItem : QzvComponent, IGoalUiElement
{
    [Authored]
    internal UiImage? _icon;

    [Authored]
    internal UiText _amount = null!;

    [Authored]
    internal SceneObject? _checkItem;

    /// <summary>The picture and the count, which are faint while there is nothing to collect yet.</summary>
    [Authored]
    internal UiGroup? _face;

    [Authored]
    internal float _waitingAlpha = 0.45f;

    [Authored]
    internal ParticleEffect? _hitParticleSystem;

    /// <summary>The parent of the highlight effects, which are drawn over the goal's icon.</summary>
    [Authored]
    internal Transform? _highlightHolder;

    [Authored]
    internal float _shineTime = 0.2f;

    [Authored]
    internal float _collectFeedbackDuration = 0.416f;

    [Authored]
    internal Transform _collectFeedbackAnchor = null!;

    [Authored]
    internal Curve _collectFeedbackScaleX = Curve.Lines((0, 1));

    [Authored]
    internal Curve _collectFeedbackScaleY = Curve.Lines((0, 1));

    private readonly List<SceneObject> _highlightObjects = [];
    private Vector3 _defaultScale;
    private int _count;
    private Tween? _collectFeedback;

    public GoalType GoalType { get; private set; }

    public int Count => _count;

    /// <summary>Pieces that have left the board and are counted when they land.</summary>
    public int PiecesInFlight { get; set; }

    public bool IsCompleted => _count < 1;

    public void Init(GoalViewData goal)
    {
        GoalType = goal.Type;
        ShowIcon(goal.Sprite);
        _count = goal.TotalCount;
        ShowCount();
    }

    /// <summary>Shows a picture with nothing left to collect.</summary>
    public void Init(Sprite? sprite)
    {
        ShowIcon(sprite);
        _count = 0;
    }

    public UiImage? GetIcon() => _icon;

    public Sprite? GetSprite() => _icon.OrNull()?.Sprite;

    /// <summary>Plays the reaction to a piece landing on the goal.</summary>
    public void PlayHit()
    {
        if (!SceneObject.ActiveInHierarchy)
            return;

        PlayParticleAnimation();
        if (_collectFeedback is { Playing: true })
            return;

        _collectFeedback = Tweens.Value(0, 1, _collectFeedbackDuration, Squash, this)
            .WithEase(Ease.Linear)
            .WhenDone(() => _collectFeedbackAnchor.LocalScale = _defaultScale);
    }

    public void PlayParticleAnimation()
    {
        if (!_hitParticleSystem.IsAlive())
            return;

        _hitParticleSystem.Stop(clear: true);
        _hitParticleSystem.Play();
    }

    /// <param name="delta">What is added to the count, which never falls below 0.</param>
    /// <param name="keepNumberAtZero">Shows a 0 instead of the check, where more may come.</param>
    public void ChangeCounter(int delta, bool keepNumberAtZero)
    {
        _count = Math.Max(0, _count + delta);
        if (_count > 0 || keepNumberAtZero)
            ShowCount();
        else
            ShowCheckmark();
    }

    public void DecreaseCounter(bool keepNumberAtZero) => ChangeCounter(-1, keepNumberAtZero);

    public void ShowCheckmark()
    {
        _face.OrNull()?.Alpha = 1;
        _amount.Text = "";
        _checkItem.OrNull()?.SetActive(true);
    }

    /// <summary>Sets the count to zero and returns the previous count.</summary>
    public int SetValueToZero()
    {
        int count = _count;
        _count = 0;
        ShowCheckmark();
        return count;
    }

    public void Highlight(IReadOnlyList<SceneObject> templates)
    {
        foreach (SceneObject highlight in _highlightObjects)
            highlight.SetActive(true);

        if (_highlightObjects.Count > 0 || !_highlightHolder.IsAlive())
            return;

        foreach (SceneObject template in templates)
        {
            SceneObject highlight = Templates.Copy(template, _highlightHolder, active: true);
            _highlightObjects.Add(highlight);
            if (highlight.Get<ShineEffectController>() is not { } shine)
                continue;

            shine.SetupSprite(_highlightHolder.SceneObject.Get<UiImage>()?.Sprite);
            shine.SetupShineTime(_shineTime);
            shine.ApplyOffsetValues(-1, 1);
        }
    }

    public void StopHighlight()
    {
        foreach (SceneObject highlight in _highlightObjects)
            highlight.SetActive(false);
    }

    protected override void OnCreated() => _defaultScale = _collectFeedbackAnchor.LocalScale;

    private void ShowIcon(Sprite? sprite)
    {
        if (!_icon.IsAlive())
            return;

        _icon.Sprite = sprite;
        _icon.SceneObject.SetActive(sprite is not null);
    }

    private void ShowCount()
    {
        _face.OrNull()?.Alpha = _count > 0 ? 1 : _waitingAlpha;
        _amount.Text = _count.ToString(CultureInfo.InvariantCulture);
        _checkItem.OrNull()?.SetActive(false);
    }

    private void Squash(float share)
    {
        var scale = new Vector3(_collectFeedbackScaleX.At(share), _collectFeedbackScaleY.At(share), 1);
        _collectFeedbackAnchor.LocalScale = _defaultScale * scale;
    }
}
