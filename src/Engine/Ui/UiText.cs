using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Text;
using Engine.Ui.Layout;
using Engine.Values;

namespace Engine.Ui;

/// <summary>A text that is set into its rectangle.</summary>
public class UiText : UiGraphic, IHasNeeds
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

    private readonly List<CharacterChange> _changes = [];
    private IGlyphSheet? _glyphs;
    private int _glyphsVersion;
    private PixelGrid _grid;
    private PixelGrid _lastGrid;
    private Tint _shapeColor;

    [Authored]
    private TextInk _ink = TextInk.Plain;

    [Authored]
    private TextGradient? _gradient;

    [Authored]
    private bool _usesGradient = true;

    /// <summary>The versions of text and fonts for which the cached sizes were measured.</summary>
    private (int Edits, int Fonts) _measured = (-1, 0);
    private float _wantedWidth;
    private float _wantedHeight;
    private float _heightForWidth;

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

    /// <inheritdoc cref="TextFormat.BalancesLines"/>
    public bool BalancesLines
    {
        get => _format.BalancesLines;
        set => Set(ref _format, _format with { BalancesLines = value });
    }

    /// <summary>
    /// Reads marks such as &lt;b&gt;, &lt;color=red&gt;, &lt;size=50%&gt;, &lt;link=id&gt; and &lt;sprite name=coin&gt;.
    /// </summary>
    public bool IsRich
    {
        get => _format.IsRich;
        set => Set(ref _format, _format with { IsRich = value });
    }

    /// <summary>Extra space between characters, in hundredths of the font size like the other spacings.</summary>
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

    /// <summary>The current layout of characters and lines.</summary>
    public TextLayout Layout
    {
        get
        {
            Arrange();
            return _layout;
        }
    }

    /// <summary>The current font size, also when auto-sizing has chosen it.</summary>
    public float ShownSize => Layout.Size;

    /// <summary>The room of the whole text without any break that it does not have itself.</summary>
    public float PreferredWidth => MeasureText(Text).X;

    /// <summary>The height at the rectangle's width.</summary>
    public float PreferredHeight => MeasureText(Text, Rect.Size.X).Y;

    /// <summary>Outline and drop. Texts may share one; <c>text.Ink with { … }</c> changes it for one text.</summary>
    public TextInk Ink
    {
        get => _ink;
        set => SetLook(ref _ink, value);
    }

    public TextGradient? Gradient
    {
        get => _gradient;
        set => SetLook(ref _gradient, value);
    }

    public bool UsesGradient
    {
        get => _usesGradient;
        set => SetLook(ref _usesGradient, value);
    }

    /// <summary>Returns the size that a text would have in this label, including margins.</summary>
    public Vector2 MeasureText(string text, float width = float.PositiveInfinity)
    {
        var margins = new Vector2(_margins.Left + _margins.Right, _margins.Top + _margins.Bottom);
        _layoutIsOld = true;
        ShapeChanged();
        return _layout.Measure(text, Format(), width - margins.X) + margins;
    }

    /// <summary>Returns the target of the link under a screen point, or null.</summary>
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

    /// <summary>
    /// Moves and colours one letter, until <see cref="ResetCharacters"/>. The move is in the text's own space.
    /// </summary>
    public void ChangeCharacter(int character, in Matrix4x4 move, Tint? color = null)
    {
        _changes.Add(new CharacterChange(character, move, color));
        ShapeChanged();
    }

    public void ResetCharacters()
    {
        if (_changes.Count == 0)
            return;

        _changes.Clear();
        ShapeChanged();
    }

    protected internal override void Draw(IPainter painter, float alpha)
    {
        if (_text.Length == 0)
            return;

        Arrange();
        MatchPixels(painter);
        Tint color = Color;
        if (color.WithAlpha(1) != _shapeColor)
        {
            _shapeColor = color.WithAlpha(1);
            ShapeChanged();
        }

        DrawShape shape = Shape;
        if (!shape.IsEmpty)
            painter.Draw(shape, Transform.LocalToWorld, new DrawLook(Tint.White.WithAlpha(color.A * alpha), Style, Effect));
    }

    protected override void BuildShape(DrawShape shape)
    {
        if (_glyphs is null)
            return;

        var writer = new TextShapeWriter(shape, _glyphs, _grid, _layout, _shapeColor);
        writer.Write(_ink, _usesGradient ? _gradient : null, _changes);
        _glyphsVersion = _glyphs.Version;
    }

    /// <summary>
    /// Letters are drawn in the size they have on the screen. While the text moves or grows, the last ones are stretched.
    /// </summary>
    private void MatchPixels(IPainter painter)
    {
        PixelGrid grid = painter.GridOf(Transform.LocalToWorld);
        bool isSteady = grid.IsNear(_lastGrid);
        _lastGrid = grid;

        float pixels = grid.PixelsPerUnit;
        bool isStretchedTooFar = pixels < _grid.PixelsPerUnit * 0.6f || pixels > _grid.PixelsPerUnit * 1.4f;
        if (pixels > 0 && !grid.IsNear(_grid) && (isSteady || isStretchedTooFar))
        {
            _grid = grid;
            ShapeChanged();
        }

        if (!ReferenceEquals(_glyphs, painter.Glyphs) || _glyphsVersion != painter.Glyphs.Version)
        {
            _glyphs = painter.Glyphs;
            _glyphsVersion = _glyphs.Version;
            ShapeChanged();
        }
    }

    private void SetLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        ShapeChanged();
    }

    public Needs NeedsAlong(Axis axis)
    {
        if (_measured != (_edits, Fonts.Version))
        {
            _measured = (_edits, Fonts.Version);
            _wantedWidth = PreferredWidth;
            _heightForWidth = float.NaN;
        }

        if (axis == Axis.Horizontal)
            return new Needs(0, _wantedWidth, 0);

        float width = Rect.Size.X;
        if (width != _heightForWidth)
        {
            _heightForWidth = width;
            _wantedHeight = PreferredHeight;
        }

        return new Needs(0, _wantedHeight, 0);
    }
}
