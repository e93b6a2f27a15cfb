using Tilewind.Formats.Messages.Save;

namespace Tilewind.Meta.Store;

/// <summary>The prize wheels, none of which is there yet.</summary>
public sealed class GachaManager
{
    /// <summary>In seconds; no wheel means no free turn either.</summary>
    public double GetTimeLeftUntilFreeRoll(GachaType gachaType) => double.MaxValue;

    /// <summary>Returns the seconds until the stored free turn; 0 if none is stored or it has come.</summary>
    public int GetTimeUntilFreeRollForNotification(GachaType gachaType) => 0;
}
