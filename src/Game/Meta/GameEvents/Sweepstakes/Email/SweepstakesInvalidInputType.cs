namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

/// <summary>The reasons for rejecting an e-mail address.</summary>
public enum SweepstakesInvalidInputType
{
    None = 0,
    InvalidEmail = 1,
    NoConnection = 2,
    NotStored = 3,
}
