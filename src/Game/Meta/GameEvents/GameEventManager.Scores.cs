using Tilewind.App.Contexts;

namespace Tilewind.Meta.GameEvents;

public sealed partial class GameEventManager : IGameEventScores, IContextInitializable, IContextReleasable
{
    public void InitializeByContext(IContext context) => SetScores(this);

    public void ReleaseByContext(IContext context) => SetScores(null);

    bool IGameEventScores.IsValidScore(string scoreId, out GameEventBase? gameEvent)
    {
        gameEvent = null;
        return false;
    }
}
