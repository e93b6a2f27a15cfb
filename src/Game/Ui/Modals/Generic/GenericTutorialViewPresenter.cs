/*
 * Switches the tutorial modal between its loading cover and a feature's page. SetContentMode
 * copies the page from the loaded configuration and passes the copy to the model, and OnHide
 * destroys it, so each showing starts from the template.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>A frame around a feature's page. The page is copied for each showing and destroyed after it.</summary>
public sealed class GenericTutorialViewPresenter : ModalsViewPresenter, IGenericTutorialViewPresenter
{
    [Authored]
    internal SceneObject[] _loadingModeHolders = [];

    [Authored]
    internal SceneObject[] _contentModeHolders = [];

    [Authored]
    internal Transform _contentRoot = null!;

    private SceneObject? _contentInstance;

    public void SetLoadingMode()
    {
        _loadingModeHolders.Enable(true);
        _contentModeHolders.Enable(false);
    }

    public void SetContentMode(GenericTutorialModel model)
    {
        _loadingModeHolders.Enable(false);
        _contentModeHolders.Enable(true);
        // Without a page the frame and its button still show, but OnSetupContent is not called.
        if (model.CachedModalConfig?.ContentPrefab is not { } template)
            return;

        _contentInstance = Templates.Copy(template, _contentRoot, active: true);
        model.OnSetupContent(_contentInstance);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _contentInstance.OrNull()?.Destroy();
        _contentInstance = null;
    }
}
