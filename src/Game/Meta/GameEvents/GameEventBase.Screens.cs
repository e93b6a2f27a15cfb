using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

public abstract partial class GameEventBase
{
    /// <summary>Whether the event may show on the screen.</summary>
    public virtual bool CanShowInScreen(ScreenType screenType) => true;
}
