using Tilewind.App.Contexts;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Popups;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.OverlayDialogs;

/// <summary>Lets one text at a time float over everything else.</summary>
public sealed class OverlayDialogManager(PopupManager popupManager) : IOverlayDialogManager, IContextInitializable, IContextReleasable
{
    private IModalsManager _modalsManager = null!;
    private IScreensManager _screensManager = null!;
    private DynamicFloatingTextEffect? _dialog;
    private Transform? _target;

    public void InitializeByContext(IContext context)
    {
        _modalsManager = context.Resolve<IModalsManager>();
        _screensManager = context.Resolve<IScreensManager>();
        _modalsManager.ModalShown += OnModalChanged;
        _modalsManager.ModalHidden += OnModalChanged;
        _screensManager.NextScreenPreShown += OnScreenChanged;
    }

    public void ReleaseByContext(IContext context)
    {
        _modalsManager.ModalShown -= OnModalChanged;
        _modalsManager.ModalHidden -= OnModalChanged;
        _screensManager.NextScreenPreShown -= OnScreenChanged;
    }

    public IOverlayDialogController? GetOverlayDialog(Transform target) => ReferenceEquals(target, _target) ? _dialog : null;

    public void ToggleOverlayDialog(OverlayDialogConfig config)
    {
        if (config.TargetTransform is { } target && ReferenceEquals(target, _target))
            HideAllOverlayDialogs();
        else
            ShowOverlayDialog(config);
    }

    public void ShowOverlayDialog(OverlayDialogConfig config)
    {
        if (!config.TargetTransform.IsAlive())
            return;

        HideAllOverlayDialogs();
        if (!_dialog.IsAlive())
        {
            SceneObject template = Templates.Get(FloatingTextTemplate.Name)!;
            _dialog = Templates.Copy(template, popupManager.GetRootTransform()).Get<DynamicFloatingTextEffect>()!;
        }

        _target = config.TargetTransform;
        _dialog.ShowOverlayDialog(config, (_, _) => _target = null);
    }

    public void HideAllOverlayDialogs()
    {
        if (_target is null)
            return;

        _target = null;
        _dialog.OrNull()?.HideRewardInfo(onHidden: null, hideFast: true);
    }

    private void OnModalChanged(IController controller) => HideAllOverlayDialogs();

    private void OnScreenChanged(ScreenType screen, IScreensController? controller) => HideAllOverlayDialogs();
}
