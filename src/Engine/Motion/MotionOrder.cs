namespace Engine.Motion;

/// <summary>The order of animation steps within a frame: a tween may change what a clip has just posed.</summary>
public static class MotionOrder
{
    public const int Clips = 0;
    public const int Tweens = 10;
    public const int Particles = 20;
}
