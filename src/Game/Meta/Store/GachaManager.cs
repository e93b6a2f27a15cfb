using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Store;

/// <summary>The prize wheels, none of which is there yet.</summary>
public sealed class GachaManager
{
    /// <summary>In seconds; no wheel means no free turn either.</summary>
    public double GetTimeLeftUntilFreeRoll(GachaType gachaType) => double.MaxValue;
}
