namespace Tilewind.Formats.Messages.Save;

/// <summary>How far an objective is.</summary>
public enum ObjectiveState
{
    Inactive = 0,
    InProgress = 1,
    Done = 2,
    Claimed = 3,
    Expired = 4,
}
