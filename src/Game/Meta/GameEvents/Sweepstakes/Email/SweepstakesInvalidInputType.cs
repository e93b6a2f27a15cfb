namespace Tilewind.Meta.GameEvents.Sweepstakes.Email;

/// <summary>Why an e-mail address was not taken.</summary>
public enum SweepstakesInvalidInputType
{
    None = 0,
    InvalidEmail = 1,
    NoConnection = 2,
    NotStored = 3,
}
