using Engine.Motion;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Ui.Modals;

/// <summary>The base of modal views, with optional show and hide animations.</summary>
public abstract class ModalsViewPresenter : ViewPresenter, IModalsViewPresenter
{
    [Authored]
    protected internal PaletteApplier? _paletteApplier;

    private IModalsAnimation? _modalsAnimation;

    public override void Show()
    {
        bool wasActive = SceneObject.ActiveSelf;
        InvokeButtonClickOnBackButtonPress.CoverWith(Transform);

        // A text field that the modal covers must not take what is typed from now on.
        if (!wasActive)
            UiFocus.Set(null);

        base.Show();
        if (!wasActive)
            _modalsAnimation?.Show();
    }

    /// <summary>Hides the modal, at once if its object is inactive and so can't animate.</summary>
    public override void Hide()
    {
        if (_modalsAnimation is not null && IsVisible())
            _modalsAnimation.Hide(base.Hide);
        else
            base.Hide();
    }

    public void ImmediateHide() => base.Hide();

    /// <summary>Jumps to the end of the opening or closing animation that plays.</summary>
    public void FinishAnimation() => (_modalsAnimation as Component).OrNull()?.StopTweens(finish: true);

    public virtual void ApplyPalette(IPalette? palette)
    {
        if (palette is not null)
            _paletteApplier.OrNull()?.Apply(palette);
    }

    /// <summary>Removes the view with its whole object, at once.</summary>
    public new void Destroy()
    {
        bool wasActive = SceneObject.ActiveInHierarchy;
        SceneObject.DestroyNow();
        if (!wasActive)
            OnDestroyed();
    }

    /// <summary>Called when the show animation ends; a clip may call it.</summary>
    public virtual void OnShowAnimationFinished()
    {
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _modalsAnimation = SceneObject.Get<IModalsAnimation>();
    }
}
