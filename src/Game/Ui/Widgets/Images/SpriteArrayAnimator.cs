/*
 * Runs one routine at a time that swaps the sprite of the image, paced either by elapsed time or
 * by a fixed delay per picture. Starting stops the previous routine first, and stopping or
 * finishing returns to the first picture. Disabling the component stops playback, and enabling it
 * starts again only if that is authored.
 */
using System.Collections;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Plays pictures one after the other on an image.</summary>
public sealed class SpriteArrayAnimator : Component
{
    [Authored]
    internal UiImage? _image;

    [Authored]
    internal bool _playWhenEnabled;

    [Authored]
    internal bool _startFromRandomFrame;

    [Authored]
    internal bool _loop = true;

    /// <summary>Takes the speed from <see cref="_loopsPerSecond"/>, and leaves out pictures when the game is slow.</summary>
    [Authored]
    internal bool _useLoopsPerSecond;

    [Authored]
    internal float _loopsPerSecond = 3;

    [Authored]
    internal float _delayBetweenFrames = 0.1f;

    [Authored]
    internal Sprite[] _sprites = [];

    private Routine? _routine;

    public float Alpha => _image?.Alpha ?? 0;

    public void SetupSprites(Sprite[] sprites)
    {
        _sprites = sprites;
        Show(0);
    }

    public void StartAnimation()
    {
        StopAnimation();
        // A single picture needs no routine, as StopAnimation has just shown it.
        if (_sprites.Length > 1)
            _routine = StartRoutine(_useLoopsPerSecond ? PlayByTime() : PlayByFrames());
    }

    public void StopAnimation()
    {
        _routine?.Stop();
        _routine = null;
        Show(0);
    }

    public void SetAlpha(float alpha)
    {
        if (_image.OrNull() is { } image)
            image.Alpha = alpha;
    }

    protected override void OnEnabled()
    {
        if (!_playWhenEnabled)
            return;

        if (_image.IsAlive() && _sprites.Length > 0)
            StartAnimation();
        else
            EngineLog.Error("Empty Sprites array or Image", this);
    }

    protected override void OnDisabled() => StopAnimation();

    protected override void OnDestroyed() => _sprites = [];

    /// <summary>
    /// Without looping, playback begins at the first picture, so that a single pass covers them
    /// all.
    /// </summary>
    private int ChooseFirst() => _loop && _startFromRandomFrame ? ShowRandom.Between(0, _sprites.Length) : 0;

    private IEnumerator PlayByTime()
    {
        double start = FrameTime.Now;
        // With 3 loops a second and 6 pictures, each one lasts 1/18 of a second.
        double secondsPerFrame = 1 / _loopsPerSecond / _sprites.Length;
        int first = ChooseFirst();
        int last = first;
        while (true)
        {
            // Counts from the start time instead of stepping, so slow frames skip pictures. In
            // that example, 0.4 seconds after starting at 0 gives 7, which wraps to picture 1.
            int frame = (first + (int)((FrameTime.Now - start) / secondsPerFrame)) % _sprites.Length;
            // An index lower than the last one means that the pass has wrapped round.
            if (frame < last && !_loop)
                break;

            Show(last = frame);
            yield return null;
        }

        Show(0);
    }

    private IEnumerator PlayByFrames()
    {
        int frame = ChooseFirst();
        do
        {
            // Only the first pass begins at the chosen picture; later ones begin at 0.
            for (; frame < _sprites.Length; frame++)
            {
                Show(frame);
                // Yielding null waits for one frame.
                yield return _delayBetweenFrames > 0 ? new WaitSeconds(_delayBetweenFrames) : null;
            }

            frame = 0;
        }
        while (_loop);

        Show(0);
    }

    private void Show(int frame)
    {
        // The bounds check also covers an empty array, for which Show(0) does nothing.
        if (_image.OrNull() is { } image && frame < _sprites.Length)
            image.Sprite = _sprites[frame];
    }
}
