using Engine.Clips;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;

namespace Tilewind.Ui.Transitions;

/// <summary>Sits on the root of what a transition shows; comes with the clip "Intro" and goes with "Outro".</summary>
public class TransitionPrefab : QzvComponent
{
    private const string Intro = "Intro";
    private const string Outro = "Outro";

    [Authored]
    internal string _transitionNameKey = "";

    private Animator? _animator;
    private bool _isLeaving;

    /// <summary>The text id of a title; may be empty.</summary>
    public string TransitionNameKey => _transitionNameKey;

    public virtual bool CanBeEnded => true;

    public bool ReadyToLoadScreen { get; protected set; } = true;

    /// <summary>The cover is fully up.</summary>
    public bool IsShown { get; protected set; }

    public virtual void Init(IContext context)
    {
    }

    public virtual void InitEvent(GameEventBase gameEvent)
    {
    }

    public virtual void Show()
    {
        if (IsShown || _isLeaving)
            Hide(immediately: true);

        SceneObject.SetActive(true);
        if (ActiveAndEnabled)
            _animator!.SetTrigger(Intro);
        else
            OnShown(); // No clip runs where nobody sees it.
    }

    /// <summary>Hides the cover, at once or with its clip. Further calls let the clip play on.</summary>
    public virtual void Hide(bool immediately)
    {
        if (immediately || !ActiveAndEnabled)
        {
            OnHidden();
        }
        else if (!_isLeaving)
        {
            _isLeaving = true;
            _animator!.SetTrigger(Outro);
        }
    }

    public virtual void PreLoadScreen()
    {
    }

    [AnimationTriggered(Intro)]
    public virtual void OnShown() => IsShown = true;

    [AnimationTriggered(Outro)]
    public virtual void OnHidden()
    {
        _animator?.Rebind();
        SceneObject.SetActive(false);
        (IsShown, _isLeaving) = (false, false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _animator = SceneObject.GetOrAdd<Animator>();
    }
}
