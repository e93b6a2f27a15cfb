using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Text;
using Engine.Values;

namespace Engine.Ui;

public partial class UiText
{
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

    private int _visibleCharacters = int.MaxValue;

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

    /// <summary>Letters beyond this number stay hidden without changing the places of the others.</summary>
    public int VisibleCharacters
    {
        get => _visibleCharacters;
        set => SetLook(ref _visibleCharacters, value);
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

        var writer = new TextShapeWriter(shape, _glyphs, _grid, _layout, _shapeColor, _visibleCharacters);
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
}
