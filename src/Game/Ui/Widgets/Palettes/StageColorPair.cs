using Tilewind.Match3.Model.Levels;

namespace Tilewind.Ui.Widgets.Palettes;

/// <summary>The colours in which a window shows a stage. Without an entry all are clear.</summary>
[AuthoredRecord]
public struct StageColorPair
{
    [Authored]
    public Stage Stage;

    [Authored]
    public Tint MainBgColor;

    [Authored]
    public Tint BannerColor;

    [Authored]
    public Tint SecondBgColor;

    [Authored]
    public Tint OutlineColor;

    [Authored]
    public Tint ThirdBgColor;

    [Authored]
    public Tint BgShineColor;

    [Authored]
    public Tint OutlineShadow;
}
