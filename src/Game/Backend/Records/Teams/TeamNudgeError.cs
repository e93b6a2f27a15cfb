namespace Tilewind.Backend.Records.Teams;

/// <summary>Why a team member could not be nudged.</summary>
public enum TeamNudgeError
{
    NoError = 0,
    NudgedRecently = 1,
}
