using Engine.Loop;

namespace Engine.Motion;

/// <summary>Moves all running tweens once a frame.</summary>
public sealed class TweenRunner
{
    private static readonly ProcessValue<TweenRunner?> s_current = new(null);

    private readonly GameLoop _loop;
    private readonly List<Tween> _tweens = [];

    private TweenRunner(GameLoop loop)
    {
        _loop = loop;
        loop.Motion.Add(MotionOrder.Tweens, (delta, real) => Step(delta, real, late: false));
        loop.LateMotion.Add(MotionOrder.Tweens, (delta, real) => Step(delta, real, late: true));
    }

    public static TweenRunner Current
    {
        get
        {
            GameLoop loop = GameLoop.Current;
            if (s_current.Value is not { } runner || runner._loop != loop)
                s_current.Value = runner = new TweenRunner(loop);

            return runner;
        }
    }

    public int Count => _tweens.Count;

    /// <summary>Ends all tweens of an owner, where they are or at their end values.</summary>
    public int StopAll(object owner, bool finish = false)
    {
        int stopped = 0;
        for (int i = 0; i < _tweens.Count; i++)
        {
            Tween tween = _tweens[i];
            if (!tween.Playing || !Equals(tween.Owner, owner))
                continue;

            stopped++;
            if (finish)
                tween.Finish();
            else
                tween.Stop();
        }

        return stopped;
    }

    public bool HasAny(object owner)
    {
        foreach (Tween tween in _tweens)
        {
            if (tween.Playing && Equals(tween.Owner, owner))
                return true;
        }

        return false;
    }

    internal T Run<T>(T tween)
        where T : Tween
    {
        _tweens.Add(tween);
        return tween;
    }

    /// <summary>Gives a tween over to a chain, which moves it from now on.</summary>
    internal void Release(Tween tween)
    {
        int place = _tweens.LastIndexOf(tween);
        if (place >= 0)
            _tweens[place] = Tweens.Ended;
    }

    private void Step(float delta, float realDelta, bool late)
    {
        // Tweens that start during this loop are first updated in the next frame.
        int count = _tweens.Count;
        for (int i = 0; i < count; i++)
        {
            Tween tween = _tweens[i];
            if (tween.IsLate == late && tween.MadeInFrame != _loop.Frame)
                tween.Advance(tween.InRealTime ? realDelta : delta);
        }

        if (late)
            _tweens.RemoveAll(static tween => !tween.Playing);
    }
}
