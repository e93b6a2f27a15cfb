using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Views;

/// <summary>
/// Shows and hides a screen or modal and tells its controller when the player closes it. It sits on the root of the template:
/// on an inner part, closing would leave the rest over the screen.
/// </summary>
public abstract class ViewPresenter : ContextedUiBehaviour, IViewPresenter, IViewSceneObject
{
    [Authored]
    protected internal UiButton? CloseButton;

    private IVibrationsWrapper? _vibrations;

    public event Action? OnCloseClicked;

    public event Action? OnCloseButtonEvent;

    protected ILocalizationManager Localization { get; private set; } = null!;

    protected GenericResourceProvider GenericResourceProvider { get; private set; } = null!;

    protected UiRect? RectTransform { get; private set; }

    public virtual void Init(IContext context)
    {
        Localization = context.Resolve<ILocalizationManager>();
        GenericResourceProvider = context.Resolve<GenericResourceProvider>();
        OnContextInitialized(context);
    }

    public virtual string AdditionalFilter() => "";

    public virtual void CacheResources(IResourceCache resourceCache)
    {
    }

    public virtual void DisposeResources()
    {
    }

    public virtual void Show()
    {
        try
        {
            SceneObject.SetActive(true);
            SetTransparency(1);
            OnShow();
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, this);
            EngineLog.Error($"Exception with message '{failure.Message}' while show asset {Name}", this);
            throw;
        }
    }

    public virtual void Hide()
    {
        if (this.IsAlive())
        {
            SceneObject.Get<Animator>()?.Rebind();
            SceneObject.SetActive(false);
        }

        OnHide();
    }

    public virtual void Refresh()
    {
    }

    public virtual void SetTransparency(float alpha)
    {
    }

    public virtual void DisposeContext()
    {
    }

    public bool IsVisible() => this.IsAlive() && SceneObject.ActiveInHierarchy;

    public void HideFromCloseButton() => OnCloseButtonClick();

    public void SetGoActive(bool active) => SceneObject.SetActive(active);

    protected override void OnCreated()
    {
        base.OnCreated();
        RectTransform = Transform as UiRect;
        CloseButton?.Clicked.Add(OnCloseButton);
    }

    protected override void InitWithContextInternal(IContext context) => _vibrations = context.Resolve<IVibrationsWrapper>();

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHide()
    {
    }

    /// <summary>Called when a transition away from this screen begins.</summary>
    protected virtual void OnTransitionStarted()
    {
    }

    /// <summary>Called when the transition no longer covers this screen.</summary>
    protected virtual void OnTransitionCompleted()
    {
    }

    /// <summary>Handles a tap on the close button. The view stays until its controller hides it.</summary>
    protected virtual void OnCloseButton()
    {
        OnCloseButtonEvent?.Invoke();
        _vibrations?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
    }

    protected virtual void OnCloseButtonClick()
    {
        Hide();
        TriggerOnCloseClicked();
        PlayCloseFX();
    }

    /// <summary>Override to resolve services.</summary>
    protected virtual void OnContextInitialized(IContext context)
    {
    }

    /// <summary>Override to add services to a screen's own context.</summary>
    protected virtual void OnContextInitialization(EngineContext context)
    {
    }

    /// <summary>Closes the view without the close button's sound; for other buttons that close it.</summary>
    protected void TriggerOnCloseClicked() => OnCloseClicked?.Invoke();

    protected void PlayCloseFX() => AudioProxy.PlaySound("GenericButtonTap");
}
