namespace Tilewind.Ui.Presets;

/// <summary>Text spacings, in hundredths of the font size.</summary>
public sealed record SpacingSettings
{
    public float CharacterSpacing { get; init; }

    public float WordSpacing { get; init; }

    public float LineSpacing { get; init; } = -50;

    public float ParagraphSpacing { get; init; }
}
