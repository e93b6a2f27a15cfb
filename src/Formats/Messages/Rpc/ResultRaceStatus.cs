namespace Tilewind.Formats.Messages.Rpc;

/// <summary>How far a race is.</summary>
public enum ResultRaceStatus
{
    Unknown = 0,
    Active = 1,
    Closed = 2,
    Stopped = 3,
    Expired = 4,
}
