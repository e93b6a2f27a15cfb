using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>How the icons of a currency fly. All times are in seconds.</summary>
public sealed class CurrencyFlightSettings
{
    /// <summary>The number of icons for an amount above <see cref="UpperCountLimit"/>, if it is larger than that limit.</summary>
    public int UpperCountClampReplacement { get; init; }

    public int UpperCountLimit { get; init; } = 1;

    public int LowerCountLimit { get; init; } = 1;

    /// <summary>The time over which <see cref="UpperCountLimit"/> icons start.</summary>
    public float StartRandomOffsetRange { get; init; }

    public float MinDuration { get; init; } = 0.7f;

    public float MaxDuration { get; init; } = 0.7f;

    /// <summary>How long the flight holds back the next currency.</summary>
    public float PauseTime { get; init; }

    /// <summary>The pause for icons that replace a reward object that was on the screen.</summary>
    public float ReplacedPauseTime { get; init; }

    public float DelayBeforeNextCurrency { get; init; }

    /// <summary>The wait between the last landing and the completion.</summary>
    public float CompletionDelay { get; init; }

    /// <summary>Hides the icons; only the flight's timing runs.</summary>
    public bool HideCurrencyIcon { get; init; }

    /// <summary>Floats the amount at the start of a flight of several icons.</summary>
    public bool ShouldShowNumber { get; init; }

    /// <summary>Each icon carries the amount.</summary>
    public bool ShouldShowEmbeddedNumber { get; init; }

    public Curve EmbeddedNumberAlpha { get; init; } = Curve.Lines((0, 1), (0.7f, 1), (1, 0));

    public float DelayBeforeShowNumber { get; init; } = 0.01f;

    /// <summary>Icons fly straight from the first to the last waypoint, and the translation curve may overshoot both.</summary>
    public bool UseUnclampedTween { get; init; }

    public RouteSettings RouteSettings { get; init; } = new();

    /// <summary>Triggers for the animator of each icon, with their delays.</summary>
    public IReadOnlyList<NamedNumber> AnimTriggers { get; init; } = [];

    /// <summary>The name of a template that flies instead of the usual icon.</summary>
    public string? PrefabOverride { get; init; }

    /// <summary>The name of a template that is shown at the end of the path.</summary>
    public string? ImpactFxPrefab { get; init; }

    public float ImpactFxDelay { get; init; }

    public float ImpactFxLifetime { get; init; }

    /// <summary>The name of a template that is shown at the start of the flight.</summary>
    public string? AppearingFxPrefab { get; init; }

    public float AppearingFxDelay { get; init; }

    public float AppearingFxLifetime { get; init; }

    public string PathUid => RouteSettings.TransformDrivenPathUid;

    /// <summary>Returns how many icons fly for an amount.</summary>
    public int ClampCount(int count)
    {
        if (count > UpperCountLimit && UpperCountClampReplacement > UpperCountLimit)
            return UpperCountClampReplacement;

        return count < LowerCountLimit ? LowerCountLimit : Math.Min(count, UpperCountLimit);
    }

    public float GetStartTimeOffset(int index, int count) => count < 2 ? 0 : StartRandomOffsetRange / UpperCountLimit * index;

    public float GetRandomDuration() => ShowRandom.Between(MinDuration, MaxDuration);

    /// <summary>Returns the path of one icon. Icon 0 keeps the path; the others start apart and meet at its end.</summary>
    /// <param name="unitSize">The size of a canvas unit in the world.</param>
    public Vector3[] ModifyOffsetPositions(Vector3[] path, int renderIndex, float unitSize = 1)
    {
        if (renderIndex == 0 || path.Length <= 2)
            return path;

        RouteSettings route = RouteSettings;
        float innerRadius = route.StartPositionRandomOffsetCircleInnerRadius;
        Vector2 offset = route.UseFixedOffset
            ? route.FixedOffset * renderIndex
            : ShowRandom.Direction() * ShowRandom.Between(innerRadius, route.StartPositionRandomOffsetCircleRadius);
        Vector3[] moved = [.. path];
        for (int i = 0; i < moved.Length - 1; i++)
            moved[i] += new Vector3(offset * unitSize * (1 - (0.5f * i / (moved.Length - 2))), 0);

        return moved;
    }
}
