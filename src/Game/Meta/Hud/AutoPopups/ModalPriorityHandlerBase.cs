using System.Collections;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Hud.AutoPopups;

/// <summary>
/// Represents one kind of automatic popup. It asks the feature that owns the popup and decides no order itself.
/// </summary>
/// <remarks>A feature adds its handler with <see cref="HudRegistration.AddAutoPopupHandler"/>.</remarks>
public abstract class ModalPriorityHandlerBase
{
    /// <summary>True if the handler may open something that does not go through the modals manager.</summary>
    public virtual bool NonGenericModalIsExpected => false;

    public abstract bool ShouldShow(ScreenType currentScreen);

    /// <summary>Opens the popup, and reports before the routine ends whether anything was opened.</summary>
    public abstract IEnumerator Show(Action<bool> successCallback);
}
