using System.Numerics;
using Engine.Loop;
using Engine.Values;

namespace Engine.Motion;

/// <summary>Makes and starts tweens of plain values. Those of scene objects are extensions of what they move.</summary>
public static class Tweens
{
    /// <summary>Fills a place in the runner's list that is given up.</summary>
    internal static readonly Tween Ended = MakeEnded();

    public static Tween Value(float from, float to, double seconds, Action<float> write, object? owner = null) =>
        Change(() => from, write, to, seconds, float.Lerp, owner);

    public static Tween Change(Func<float> read, Action<float> write, float to, double seconds, object? owner = null) =>
        Change(read, write, to, seconds, float.Lerp, owner);

    public static Tween Change(Func<Vector3> read, Action<Vector3> write, Vector3 to, double seconds, object? owner = null) =>
        Change(read, write, to, seconds, Vector3.Lerp, owner);

    public static Tween Change(Func<Tint> read, Action<Tint> write, Tint to, double seconds, object? owner = null) =>
        Change(read, write, to, seconds, Tint.Lerp, owner);

    /// <summary>Runs a call after a time, as a tween: it can be stopped, finished early and put into a chain.</summary>
    public static Tween Delay(double seconds, Action? call, object? owner = null) =>
        Value(0, 1, seconds, static _ => { }, owner).WhenDone(call);

    public static TweenChain Chain(object? owner = null)
    {
        TweenChain chain = Run(new TweenChain { MadeInFrame = GameLoop.Current.Frame });
        chain.OwnedBy(owner);
        return chain;
    }

    public static void StopTweens(this object owner, bool finish = false) => TweenRunner.Current.StopAll(owner, finish);

    public static bool HasTweens(this object owner) => TweenRunner.Current.HasAny(owner);

    internal static Tween Change<T>(
        Func<T> read,
        Action<T> write,
        T to,
        double seconds,
        Func<T, T, float, T> mix,
        object? owner,
        Func<T, T, T>? add = null)
    {
        var tween = new ValueTween<T>(read, write, to, seconds, mix, add) { MadeInFrame = GameLoop.Current.Frame };
        tween.OwnedBy(owner);
        return Run(tween);
    }

    private static T Run<T>(T tween)
        where T : Tween =>
        TweenRunner.Current.Run(tween);

    private static ValueTween<float> MakeEnded()
    {
        var ended = new ValueTween<float>(static () => 0, static _ => { }, 0, 0, float.Lerp);
        ended.Stop();
        return ended;
    }
}
