namespace Tilewind.Backend;

/// <summary>Spaces the attempts at something that may fail: each pause is twice as long as the one before.</summary>
/// <remarks>
/// A pause begins when an attempt has ended, however it ended. If no attempt ends within the longest pause after it, the next
/// pause is the first one again.
/// </remarks>
internal sealed class RepeatedAttempt(double firstPauseSeconds, double longestPauseSeconds)
{
    /// <summary>The length of the last pause; 0 at first and after <see cref="Reset"/>.</summary>
    private double _pauseSeconds;
    private double _pauseEnd;
    private bool _hasBegun;

    /// <summary>Returns whether to begin an attempt now. Call it every frame.</summary>
    /// <param name="isUnderWay">Also true for attempts that others have begun.</param>
    public bool ShouldBegin(bool isUnderWay, bool isNeeded)
    {
        if (_hasBegun && !isUnderWay)
            BeginPause();

        _hasBegun = isUnderWay || (isNeeded && FrameTime.UnscaledNow >= _pauseEnd);
        return _hasBegun && !isUnderWay;
    }

    /// <summary>Ends the pause and makes the next ones short again.</summary>
    public void Reset() => (_pauseSeconds, _pauseEnd) = (0, 0);

    private void BeginPause()
    {
        double now = FrameTime.UnscaledNow;
        if (now > _pauseEnd + longestPauseSeconds)
            _pauseSeconds = 0;

        _pauseSeconds = Math.Clamp(2 * _pauseSeconds, firstPauseSeconds, longestPauseSeconds);
        _pauseEnd = now + _pauseSeconds;
    }
}
