/*
 * Shows a long text cropped to its first words and lets a button grow its box to the full text and
 * back. Setup stores the texts and sizes and puts the full text in; after a short delay Measure
 * decides whether it overflows, and only then is it cropped and the button enabled. A tap runs
 * ExpandCollapse, which flips _expanded, tweens the height and tells the parent how much the size
 * changes. Clear drops the stored texts and restores the authored height, so Setup must run again
 * before taps have an effect.
 */
using System.Text.RegularExpressions;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Ui.Localization;

namespace Tilewind.Ui.Widgets.Texts;

/// <summary>Shows the beginning of a long text, and all of it after a tap.</summary>
public sealed partial class ExpandableTextController : ContextedUiBehaviour
{
    /// <summary>The text has its height only after a layout.</summary>
    private const float MeasureDelaySeconds = 0.1f;

    [Authored]
    internal UiText _textField = null!;

    [Authored]
    internal UiButton _button = null!;

    [Authored]
    internal UiRect _textTransform = null!;

    [Authored]
    internal UiClip _mask = null!;

    private UiRect _selfTransform = null!;
    private float _originalSizeDeltaY;
    private ILocalizationManager? _localizationManager;
    private IExpandableTextParent? _textParent;
    private ExpandableTextParams? _textParams;
    private string? _fullText;
    private string? _formattedShortcutText;
    private bool _expanded;
    private Tween? _measuring;
    private Tween? _changing;

    /// <param name="shortcutTextId">Stands at the cut, for example "more".</param>
    public void Setup(IExpandableTextParent textParent, ExpandableTextParams textParams, string fullText, string shortcutTextId)
    {
        LazyInit();
        StopMotion();
        _textParent = textParent;
        _textParams = textParams;
        // Without a manager or a translation the id itself is shown.
        string shortcut = _localizationManager?.getLocalizedText(shortcutTextId) ?? shortcutTextId;
        _formattedShortcutText = $" ... <color=#{Hex(textParams.ShortcutTextColor)}>{shortcut}</color>";
        _selfTransform.SetSizeDeltaY(textParams.CollapsedSize);
        _fullText = fullText;
        // The full text goes in uncropped, and the height is already the collapsed one, because
        // Measure compares the two.
        _textField.Text = fullText;
        _measuring = Rx.Invoke(MeasureDelaySeconds, _ => Measure()).OwnedBy(this);
    }

    public void Clear()
    {
        StopMotion();
        _textField.Text = "";
        _button.Interactable = false;
        _selfTransform.SetSizeDeltaY(_originalSizeDeltaY);
        _textParent = null;
        _textParams = null;
        _fullText = null;
        _formattedShortcutText = null;
        _expanded = false;
    }

    /// <summary>The beginning of the text, cut between two words.</summary>
    internal static string CroppedString(string text, ExpandableTextParams textParams, string shortcut)
    {
        // With a limit of 10, "Hello brave world" gives "Hello brav"; its last space is at 5, so
        // "Hello" plus the shortcut remains.
        string start = text[..Math.Min(textParams.CharCountToCut, text.Length)];
        // Line breaks and tabs become spaces too, so the search below finds them.
        string plain = WhiteSpace.Replace(start, " ");
        int cut = plain.LastIndexOf(' ');
        if (cut >= 0)
            return plain[..cut] + shortcut;

        EngineLog.Error($"Space is not found in string {text}");
        return "";
    }

    protected override void OnCreated()
    {
        _selfTransform = (UiRect)Transform;
        _originalSizeDeltaY = _selfTransform.SizeDelta.Y;
        base.OnCreated();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _localizationManager = context.Resolve<ILocalizationManager>();
        _button.ReplaceOnClick(ExpandCollapse);
    }

    protected override void UnInitWithContextInternal(IContext? context) => StopMotion();

    [GeneratedRegex(@"\s+")]
    private static partial Regex WhiteSpace { get; }

    private static string Hex(Tint color)
    {
        // Parts from 0 to 1 give two digits each: 0.5 becomes 127.5, rounds to 128 and prints as
        // 80.
        static int Byte(float part) => (int)MathF.Round(part * 255);
        return $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}";
    }

    private void Measure()
    {
        bool isTooLong = !string.IsNullOrWhiteSpace(_textField.Text) && _textTransform.Size.Y > _selfTransform.Size.Y;
        _button.Interactable = isTooLong;
        if (!isTooLong)
            return;

        _expanded = false;
        RefreshText();
    }

    private void ExpandCollapse()
    {
        if (_textParams is null)
            return;

        _expanded = !_expanded;
        if (_expanded)
            Expand(_textParams);
        else
            Collapse(_textParams);

        // The parent gets the whole change as the tween starts: sizes of 100 and 260 give 160,
        // then -160.
        _textParent?.ChangeSize(_expanded ? _textParams.SizeChange : -_textParams.SizeChange);
    }

    private void Expand(ExpandableTextParams textParams)
    {
        // The full text is set before the box grows, so that the growing box uncovers it.
        RefreshText();
        TweenTo(textParams, textParams.ExpandedSize, null);
    }

    /// <summary>
    /// The cropped text comes only after the tween, so the full text stays while the box shrinks.
    /// </summary>
    private void Collapse(ExpandableTextParams textParams) => TweenTo(textParams, textParams.CollapsedSize, RefreshText);

    private void TweenTo(ExpandableTextParams textParams, float height, Action? onComplete)
    {
        _mask.Enabled = true;
        // Blocks taps until the tween is done, so a second tap cannot start a tween against this
        // one.
        _button.Interactable = false;
        float from = _selfTransform.SizeDelta.Y;
        _changing = Tweens.Value(from, height, textParams.ChangeDuration, _selfTransform.SetSizeDeltaY, this)
            .WithEase(textParams.ChangeEase)
            .WhenDone(() =>
            {
                _button.Interactable = true;
                _mask.Enabled = false;
                onComplete?.Invoke();
            });
    }

    private void RefreshText()
    {
        if (_fullText is not null && _textParams is not null)
            _textField.Text = _expanded ? _fullText : CroppedString(_fullText, _textParams, _formattedShortcutText ?? "");
    }

    private void StopMotion()
    {
        _measuring?.Stop();
        _changing?.Stop();
    }
}
