using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.SideMaps;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>The player's rank on the end-of-content side map. It lies on the rank button of the flow buttons.</summary>
/// <seealso cref="MapScreenFlowButtonsController"/>
public interface ICityRankWidget : IContextInitializable
{
    void SetupEvent(SideMapGameEvent gameEvent);

    void OnShow();

    void Unsubscribe();
}
