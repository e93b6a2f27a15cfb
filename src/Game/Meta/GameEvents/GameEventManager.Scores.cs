/*
 * Registers the manager as the one who answers the static IsValidScore when its context starts,
 * and withdraws it on release. Its own answer is false with a null event, for any score.
 */
using Tilewind.App.Contexts;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.GameEvents;

public sealed partial class GameEventManager : IGameEventScores, IContextInitializable, IContextReleasable
{
    private IScreensManager? _screensManager;

    public void InitializeByContext(IContext context)
    {
        _screensManager = context.Resolve<IScreensManager>();
        SetScores(this);
    }

    public void ReleaseByContext(IContext context) => SetScores(null);

    bool IGameEventScores.IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        gameEvent = null;
        return false;
    }
}
