using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;

namespace Tilewind.Ui.Modals.Generic;

/// <summary>A feature's model for a generic modal. It names the configuration asset and handles the modal's events.</summary>
/// <remarks>A model that implements <see cref="IContextInitializable"/> gets the context each time it is opened.</remarks>
public abstract class BaseGenericModalModel<T>
    where T : class
{
    private Action? _hideCallback;

    /// <summary>Null until the controller has loaded it, and after it has been unloaded.</summary>
    public T? CachedModalConfig { get; set; }

    /// <summary>The game event that the modal is about, for analytics; null if there is none.</summary>
    public string? EventUid { get; protected set; }

    /// <summary>The name of the configuration asset.</summary>
    public abstract string ConfigName { get; }

    /// <summary>The name in the player's list of seen modals.</summary>
    public abstract string Name { get; }

    /// <summary>If false, the configuration asset is unloaded at every hide.</summary>
    public virtual bool KeepLoadedInMemory => false;

    /// <summary>Runs when the content is on the screen. It does not run if the asset is missing.</summary>
    public virtual void OnShow()
    {
    }

    /// <summary>Runs when the modal closes, before the hide callback.</summary>
    public virtual void OnHide()
    {
    }

    /// <summary>Receives the new copy of the configuration's content template, before <see cref="OnShow"/>.</summary>
    public virtual void OnSetupContent(SceneObject content)
    {
    }

    /// <summary>Sets what runs once after the next hide, replacing any earlier callback.</summary>
    public void SetupHideCallback(Action? callback) => _hideCallback = callback;

    public void TriggerGenericHideCallback()
    {
        Action? callback = _hideCallback;
        _hideCallback = null;
        callback.SafeInvoke();
    }
}
