/*
 * Changes the shown text step by step until it equals the target. Setup fits the width and starts
 * Flip, which pads both texts to one length in two builders and lets Turn alter each place of the
 * first until the builders match. The markup around the letters is part of the builders, so places
 * are counted from the end of the prefix.
 */
using System.Collections;
using System.Numerics;
using System.Text;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Transitions;

/// <summary>Turns one text into another like the departure board of an airport.</summary>
public sealed class FlipTextView : QzvComponent
{
    /// <summary>Letters of another alphabet are too far away to run through all between.</summary>
    private const int LongestWay = 100;

    [Authored]
    internal UiText _text = null!;

    /// <summary>Seconds between two steps.</summary>
    [Authored]
    internal float _interval = 0.05f;

    /// <summary>Gives every letter the same width.</summary>
    [Authored]
    internal string _prefix = "<mspace=1em>";

    [Authored]
    internal string _postfix = "</mspace>";

    [Authored]
    internal int _maxFlipsPerChar = 10;

    [Authored]
    internal int _minCharacters = 9;

    [Authored]
    internal UiRect _mask = null!;

    [Authored]
    internal UiRect _textHolder = null!;

    /// <summary>The image of the flap that carries one letter.</summary>
    [Authored]
    internal UiImage _charImage = null!;

    private readonly StringBuilder _fromStrBuilder = new();
    private readonly StringBuilder _toStrBuilder = new();
    private Routine? _flipping;

    public void Setup(string fromText, string toText)
    {
        int length = Math.Max(_minCharacters, Math.Max(fromText.Length, toText.Length));
        // Shrinks the letters to fill the mask: a mask of 900 and a tile of 100 give 1 for 9
        // letters and 0.75 for 12.
        if (_charImage.Sprite is { } tile)
            _textHolder.LocalScale = new Vector3(_mask.Rect.Width / tile.Size.X / length);

        // Two running flips would write into the same builders.
        _flipping?.Stop();
        _flipping = StartRoutine(Flip(fromText, toText, length));
    }

    private IEnumerator Flip(string fromText, string toText, int length)
    {
        Build(_fromStrBuilder, fromText, length);
        Build(_toStrBuilder, toText, length);
        Show(_fromStrBuilder);
        for (int flips = 0; !_fromStrBuilder.Equals(_toStrBuilder); flips++)
        {
            yield return new WaitSeconds(_interval);
            for (int i = _prefix.Length; i < _prefix.Length + length; i++)
                _fromStrBuilder[i] = Turn(i, fromText, flips);

            Show(_fromStrBuilder);
        }

        _flipping = null;
    }

    private void Show(StringBuilder text) => _text.Text = text.ToString();

    /// <summary>
    /// Padding makes both builders equally long, so Turn can read the same place in each.
    /// </summary>
    private void Build(StringBuilder builder, string text, int length) =>
        builder.Clear().Append(_prefix).Append(text.PadRight(length)).Append(_postfix);

    private char Turn(int place, string fromText, int flips)
    {
        char current = _fromStrBuilder[place];
        char target = _toStrBuilder[place];
        // A blank that is already right still goes on below and may flicker.
        if (current == target && !char.IsWhiteSpace(current))
            return current;

        int index = place - _prefix.Length;
        bool hasCounterpart = !char.IsWhiteSpace(target) && index < fromText.Length && !char.IsWhiteSpace(fromText[index]);
        // Steps through the character codes, so A becomes D in three flips.
        if (hasCounterpart)
            return Math.Abs(target - current) > LongestWay ? target : (char)(current + Math.Sign(target - current));

        // The fewer flips are left, the more likely the letter is the right one.
        int left = Math.Max(1, _maxFlipsPerChar - flips);
        // Borrows a letter from an earlier place. The Max keeps the range from being empty at the
        // first place.
        return ShowRandom.Between(0, left) == 0
            ? target
            : _fromStrBuilder[ShowRandom.Between(_prefix.Length, Math.Max(place, _prefix.Length + 1))];
    }
}
