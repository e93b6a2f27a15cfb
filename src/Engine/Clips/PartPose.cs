/*
 * Holds the animated values of one part as plain floats, so that code which knows a value only by
 * its PartValue can write it through Set.
 */
namespace Engine.Clips;

/// <summary>The pose of one part, relative to its rest pose.</summary>
public struct PartPose
{
    /// <summary>
    /// A default PartPose has zero scale and alpha and so draws nothing; a pose must start from
    /// this one before motions multiply into it.
    /// </summary>
    public static readonly PartPose Rest = new() { ScaleX = 1, ScaleY = 1, Alpha = 1, Shown = 1 };

    public float X;
    public float Y;
    public float ScaleX;
    public float ScaleY;
    public float Angle;
    public float Alpha;
    public float Glow;
    /// <summary>
    /// A float like the others, so that Set can write it; drawing takes 0.5 and above as shown.
    /// </summary>
    public float Shown;

    public void Set(PartValue which, float value)
    {
        switch (which)
        {
            case PartValue.X:
                X = value;
                break;
            case PartValue.Y:
                Y = value;
                break;
            case PartValue.ScaleX:
                ScaleX = value;
                break;
            case PartValue.ScaleY:
                ScaleY = value;
                break;
            case PartValue.Angle:
                Angle = value;
                break;
            case PartValue.Alpha:
                Alpha = value;
                break;
            case PartValue.Glow:
                Glow = value;
                break;
            case PartValue.Shown:
                Shown = value;
                break;
        }
    }
}
