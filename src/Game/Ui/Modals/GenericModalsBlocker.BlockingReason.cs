namespace Tilewind.Ui.Modals;

public sealed partial class GenericModalsBlocker
{
    /// <summary>What modals wait for. Any other name works as well.</summary>
    public static class BlockingReason
    {
        public const string Transaction = "Transaction";
        public const string LevelFX = "LevelFX";
        public const string SweepstakesMilestone = "SweepstakesMilestone";
        public const string UpbEvent = "UpbEvent";
    }
}
