using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Text;
using Engine.Values;

namespace Engine.Ui;

/// <summary>A text that is set into its rectangle.</summary>
public partial class UiText : UiGraphic
{
    private readonly TextLayout _layout = new();
    private bool _layoutIsOld = true;
    private Rect _layoutArea;
    private int _fontsVersion;
    private int _edits;

    [Authored]
    private string _text = "";

    [Authored]
    private TextFormat _format = new();

    [Authored]
    private Font? _font;

    [Authored]
    private Edges _margins;

    [Authored]
    private Func<string, Sprite?>? _pictures;

    public virtual string Text
    {
        get => _text;
        set => Set(ref _text, value ?? "");
    }

    /// <summary>Null for the font that the game sets texts in.</summary>
    public Font? Font
    {
        get => _font;
        set => Set(ref _font, value);
    }

    public float FontSize
    {
        get => _format.Size;
        set => Set(ref _format, _format with { Size = value });
    }

    /// <summary>Takes the largest size between the two limits that fits the rectangle.</summary>
    public bool SizesItself
    {
        get => _format.SizesItself;
        set => Set(ref _format, _format with { SizesItself = value });
    }

    public float SmallestSize
    {
        get => _format.SmallestSize;
        set => Set(ref _format, _format with { SmallestSize = value });
    }

    public float LargestSize
    {
        get => _format.LargestSize;
        set => Set(ref _format, _format with { LargestSize = value });
    }

    public TextAlignment Alignment
    {
        get => _format.Alignment;
        set => Set(ref _format, _format with { Alignment = value });
    }

    public TextOverflow Overflow
    {
        get => _format.Overflow;
        set => Set(ref _format, _format with { Overflow = value });
    }

    /// <summary>Breaks lines that are too long for the rectangle.</summary>
    public bool Wraps
    {
        get => _format.Wraps;
        set => Set(ref _format, _format with { Wraps = value });
    }

    /// <summary>
    /// Reads marks such as &lt;b&gt;, &lt;color=red&gt;, &lt;size=50%&gt;, &lt;link=id&gt; and &lt;sprite name=coin&gt;.
    /// </summary>
    public bool IsRich
    {
        get => _format.IsRich;
        set => Set(ref _format, _format with { IsRich = value });
    }

    /// <summary>In hundredths of the text size, as are the other spacings.</summary>
    public float CharacterSpacing
    {
        get => _format.CharacterSpacing;
        set => Set(ref _format, _format with { CharacterSpacing = value });
    }

    public float WordSpacing
    {
        get => _format.WordSpacing;
        set => Set(ref _format, _format with { WordSpacing = value });
    }

    public float LineSpacing
    {
        get => _format.LineSpacing;
        set => Set(ref _format, _format with { LineSpacing = value });
    }

    public float ParagraphSpacing
    {
        get => _format.ParagraphSpacing;
        set => Set(ref _format, _format with { ParagraphSpacing = value });
    }

    /// <summary>Free room between the rectangle and the text.</summary>
    public Edges Margins
    {
        get => _margins;
        set => Set(ref _margins, value);
    }

    /// <summary>Finds the pictures that the text names; null for the finder of all texts.</summary>
    public Func<string, Sprite?>? Pictures
    {
        get => _pictures;
        set => Set(ref _pictures, value);
    }

    /// <summary>The letters and lines as they are set now.</summary>
    public TextLayout Layout
    {
        get
        {
            Arrange();
            return _layout;
        }
    }

    /// <summary>The size that the letters have now, also when the text chose it itself.</summary>
    public float ShownSize => Layout.Size;

    /// <summary>The room of the whole text without any break that it does not have itself.</summary>
    public float PreferredWidth => MeasureText(Text).X;

    /// <summary>The height at the rectangle's width.</summary>
    public float PreferredHeight => MeasureText(Text, Rect.Size.X).Y;

    /// <summary>The room that a text would take here, margins included.</summary>
    public Vector2 MeasureText(string text, float width = float.PositiveInfinity)
    {
        var margins = new Vector2(_margins.Left + _margins.Right, _margins.Top + _margins.Bottom);
        _layoutIsOld = true;
        ShapeChanged();
        return _layout.Measure(text, Format(), width - margins.X) + margins;
    }

    /// <summary>What the link under a point of the screen leads to; null for none.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        bool isSeen = ScreenPoints.TryToLocal(Transform, DrawList.CameraOf(Transform), screenPoint, out Vector2 local);
        return isSeen ? Layout.LinkAt(local) : null;
    }

    private TextFormat Format() =>
        _format with { Font = _font ?? Fonts.Body, FindSprite = _pictures ?? TextSprites.Find };

    private void Arrange()
    {
        Rect rect = Rect.Rect;
        var area = new Rect(
            rect.X + _margins.Left,
            rect.Y + _margins.Bottom,
            rect.Width - _margins.Left - _margins.Right,
            rect.Height - _margins.Top - _margins.Bottom);
        if (!_layoutIsOld && area == _layoutArea && _fontsVersion == Fonts.Version)
            return;

        _layoutIsOld = false;
        _layoutArea = area;
        _fontsVersion = Fonts.Version;
        _layout.Arrange(Text, Format(), area);
        ShapeChanged();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        _edits++;
        _layoutIsOld = true;
        ShapeChanged();
        if (Running)
            Rect.NoteNeedsChanged();
    }
}
