/*
 * Declares the authored lists that say which elements of a view belong to which slot of a palette.
 * The element type of a list limits what can be put into it: the tint lists accept any UiGraphic,
 * the sprite lists only UiImage, and the text lists only UiText. The lists start as empty arrays,
 * so a loop over one that was not filled in does nothing. Slots are nullable, so code that walks a
 * list has to check each entry before using it.
 */
namespace Tilewind.Ui.Widgets;

public sealed partial class PaletteApplier
{
    [Authored]
    internal UiGraphic?[] _colorApplicants = [];

    [Authored]
    internal UiGraphic?[] _color2Applicants = [];

    [Authored]
    internal UiGraphic?[] _color3Applicants = [];

    [Authored]
    internal UiGraphic?[] _color4Applicants = [];

    [Authored]
    internal UiGraphic?[] _color5Applicants = [];

    [Authored]
    internal UiGraphic?[] _materialApplicants = [];

    [Authored]
    internal UiImage?[] _spriteApplicants = [];

    [Authored]
    internal UiImage?[] _sprite2Applicants = [];

    [Authored]
    internal UiImage?[] _sprite3Applicants = [];

    [Authored]
    internal UiImage?[] _sprite4Applicants = [];

    [Authored]
    internal UiText?[] _textLabelApplicants = [];

    [Authored]
    internal UiGraphic?[] _bgGradientApplicants = [];

    [Authored]
    internal UiImage?[] _topBgSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _deduriBgApplicants = [];

    [Authored]
    internal UiGraphic?[] _shadowColorApplicants = [];

    [Authored]
    internal UiGraphic?[] _shadow2ColorApplicants = [];

    [Authored]
    internal UiGraphic?[] _settingColorApplicants = [];

    [Authored]
    internal UiText?[] _gradient2Applicants = [];

    [Authored]
    internal UiImage?[] _ribbonSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _boosterSpriteApplicants = [];

    [Authored]
    internal UiImage?[] _boosterBgSpriteApplicants = [];
}
