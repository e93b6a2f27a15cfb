using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;

namespace Game.Tests.Levels;

/// <summary>A bar with one booster, which a test presses.</summary>
internal sealed class FakeBoosterBar : IBoostButtonsController, IBoostHolder
{
    public event Action<BoostWrapper> OnBoostEnabled = static _ => { };

    public event Action<BoostWrapper> OnBoostDisabled = static _ => { };

    public BoosterItem BoosterItem => Handler!.Type;

    /// <summary>Aims the booster that is pressed.</summary>
    public BoostHandlerBase? Handler { get; private set; }

    public void Press(BoostHandlerBase handler)
    {
        Handler = handler;
        OnBoostEnabled(new BoostWrapper(this, handler));
    }

    public void Finish()
    {
        OnBoostDisabled(new BoostWrapper(this, Handler!));
        Handler = null;
    }

    public void Hint(string boosterName, float cycleTime, int cycles)
    {
    }

    public void StopHint()
    {
    }
}
