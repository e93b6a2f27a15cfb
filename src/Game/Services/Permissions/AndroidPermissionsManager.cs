/*
 * Stays subscribed to the shared AndroidPermissionsController from InitializeByContext until
 * ReleaseByContext. A request that reaches the rationale step enters through OnRationale, which
 * approves it at once, so the controller goes on to the platform's own question. A refusal for
 * good enters through OnForbidden, which opens a modal with texts picked by Localize.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Permissions;

/// <summary>Lets every request for a permission proceed, and tells the player what a forbidden one was needed for.</summary>
public sealed class AndroidPermissionsManager : IContextInitializable, IContextReleasable
{
    private GenericModalFactory _genericModalFactory = null!;
    private ILocalizationManager _localizationManager = null!;
    private AndroidPermissionsController? _controller;

    public void InitializeByContext(IContext context)
    {
        _genericModalFactory = context.Resolve<GenericModalFactory>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        // Drops the handlers of an earlier call, so that initialising twice doesn't open two
        // modals. On the first call _controller is null and nothing happens.
        ReleaseByContext(context);
        _controller = AndroidPermissionsController.Instance;
        _controller.OnShowPermissionRequestRationale += OnRationale;
        _controller.OnPermissionForbidden += OnForbidden;
    }

    public void ReleaseByContext(IContext context)
    {
        _controller?.OnShowPermissionRequestRationale -= OnRationale;
        _controller?.OnPermissionForbidden -= OnForbidden;
    }

    private void OnRationale(string permission, Action<bool> proceed) => proceed(true);

    private void OnForbidden(string permission)
    {
        // Keeps what follows the last dot: "a.b.CAMERA" gives "CAMERA", and a name without dots
        // stays whole.
        string name = permission.Split('.')[^1];
        _genericModalFactory.ShowWithCloseButton(
            Localize($"PERMISSION_FORBIDDEN_{name}_TITLE", "PERMISSION_FORBIDDEN_TITLE"),
            Localize($"PERMISSION_FORBIDDEN_{name}_DESCRIPTION", "PERMISSION_FORBIDDEN_DESCRIPTION"),
            callback: null);
    }

    private string Localize(string textId, string generalTextId) =>
        _localizationManager.getLocalizedText(_localizationManager.ContainsLocalizableText(textId) ? textId : generalTextId);
}
