namespace Engine.Values;

/// <summary>Moves that settle without swinging, as a well damped spring does.</summary>
public static class Damping
{
    /// <summary>
    /// The next value on the way to a target that is reached in about <paramref name="seconds"/>. The velocity is kept by the
    /// caller from step to step.
    /// </summary>
    public static float Follow(float current, float target, ref float velocity, float seconds, float delta)
    {
        if (delta <= 0)
            return current;

        float stiffness = 2 / MathF.Max(seconds, 0.0001f);
        float x = stiffness * delta;

        // A polynomial close to e^-x that is exact enough for every frame length.
        float decay = 1 / (1 + x + (0.48f * x * x) + (0.235f * x * x * x));
        float away = current - target;
        float pull = (velocity + (stiffness * away)) * delta;
        velocity = (velocity - (stiffness * pull)) * decay;
        float next = target + ((away + pull) * decay);

        bool isBeyond = away < 0 ? next > target : next < target;
        if (away == 0 || !isBeyond)
            return next;

        velocity = 0;
        return target;
    }
}
