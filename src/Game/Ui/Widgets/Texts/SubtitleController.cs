/*
 * Plays subtitle lines one after the other on timers. StartSubtitles schedules the first line;
 * each shown line starts a timer for its own end and schedules the next, until the array ends.
 * StopSubtitles also disables the text, which StartSubtitles does not undo, so call Reset in
 * between.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Shows a timed sequence of subtitle lines through an animator with the triggers "Show" and "Hide".</summary>
public sealed class SubtitleController : QzvComponent
{
    [Authored]
    internal PhraseInfo[] _subtitles = [];

    [Authored]
    internal LocalizedTextPro _localizedText = null!;

    [Authored]
    internal UiText _text = null!;

    [Authored]
    internal Animator _subtitleAnimator = null!;

    private int _currentIndex;
    /// <summary>
    /// Sets the "Hide" trigger when the duration of the current line is over.
    /// </summary>
    private Tween? _displayedSubtitleTweener;
    private Tween? _nextSubtitleDelay;

    public void StartSubtitles()
    {
        _currentIndex = 0;
        _nextSubtitleDelay?.Stop();
        if (_subtitles is [var first, ..])
            ShowNextSubtitleAfter(first.TimeSinceBeginning);
    }

    public void StopSubtitles()
    {
        _displayedSubtitleTweener?.Stop();
        _nextSubtitleDelay?.Stop();
        _text.Enabled = false;
    }

    public void Reset()
    {
        _text.Enabled = true;
        _text.Text = "";
        _subtitleAnimator.ResetValues();
        _subtitleAnimator.Play("New State");
    }

    private void ShowNextSubtitleAfter(float seconds) =>
        _nextSubtitleDelay = Rx.Invoke(seconds, _ => ShowNextSubtitle()).OwnedBy(this);

    private void ShowNextSubtitle()
    {
        PhraseInfo phrase = _subtitles[_currentIndex];
        ShowSubtitle(phrase);
        // Times count from the start of the sequence, so each wait is a difference: lines at 1, 4
        // and 9 seconds wait 1, 3 and 5. The array must be in order of time.
        if (_currentIndex + 1 < _subtitles.Length)
            ShowNextSubtitleAfter(_subtitles[++_currentIndex].TimeSinceBeginning - phrase.TimeSinceBeginning);
    }

    private void ShowSubtitle(PhraseInfo phrase)
    {
        _localizedText.SetTextId(phrase.PhraseLocalizedUid);
        _subtitleAnimator.SetTrigger("Show");

        // The end of the previous line must not hide this one.
        _displayedSubtitleTweener?.Stop();
        _displayedSubtitleTweener = Rx.Invoke(phrase.Duration, _ => _subtitleAnimator.OrNull()?.SetTrigger("Hide"));
    }
}
