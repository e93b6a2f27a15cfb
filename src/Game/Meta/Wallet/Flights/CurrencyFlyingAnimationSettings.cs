/*
 * Carries the tuning of a drop animation as plain mutable values with defaults, and copies them in
 * two ways. Clone makes a separate object with every value, while CloneInto overwrites an object
 * that others may already hold, so they see the new values through their own reference.
 */
using System.Numerics;
using Engine.Motion;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The tuning of a drop animation. All times are in seconds.</summary>
public sealed class CurrencyFlyingAnimationSettings
{
    public int StepsCount { get; set; } = 4;

    public float MinStartDelay { get; set; }

    public float MaxStartDelay { get; set; } = 0.1f;

    public float DelayBetweenSteps { get; set; } = 0.3f;

    public float MinOffset { get; set; } = 0.02f;

    public float MaxOffset { get; set; } = 0.2f;

    public float FlightDuration { get; set; } = 0.9f;

    public Ease EaseType { get; set; } = Ease.InOutSine;

    public bool PreInstantiate { get; set; }

    public string SoundFlyStart { get; set; } = "CurrencyFlyStart";

    public string SoundFlyEnd { get; set; } = "CurrencyFlyEnd";

    public bool FlippingAnimation { get; set; } = true;

    public Vector2 AnticipationMultipliers { get; set; }

    /// <summary>
    /// The copy is made field by field, so a property added later is included without a change
    /// here.
    /// </summary>
    public CurrencyFlyingAnimationSettings Clone() => (CurrencyFlyingAnimationSettings)MemberwiseClone();

    /// <summary>Copies everything but the anticipation into the target. Without a target it returns a clone.</summary>
    public CurrencyFlyingAnimationSettings CloneInto(CurrencyFlyingAnimationSettings? target)
    {
        // A clone made here carries AnticipationMultipliers too, whereas a given target keeps its
        // own. Callers need the returned object, since a null argument stays null on their side.
        if (target is null)
            return Clone();

        // Unlike Clone, this list has to be extended by hand when a property is added.
        target.StepsCount = StepsCount;
        target.MinStartDelay = MinStartDelay;
        target.MaxStartDelay = MaxStartDelay;
        target.DelayBetweenSteps = DelayBetweenSteps;
        target.MinOffset = MinOffset;
        target.MaxOffset = MaxOffset;
        target.FlightDuration = FlightDuration;
        target.EaseType = EaseType;
        target.PreInstantiate = PreInstantiate;
        target.SoundFlyStart = SoundFlyStart;
        target.SoundFlyEnd = SoundFlyEnd;
        target.FlippingAnimation = FlippingAnimation;
        return target;
    }
}
