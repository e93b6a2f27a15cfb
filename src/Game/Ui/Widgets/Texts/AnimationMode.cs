namespace Tilewind.Ui.Widgets.Texts;

/// <summary>The effects of <see cref="TextVertexAttributeModifier"/>.</summary>
public enum AnimationMode
{
    /// <summary>One character after the other gets a random colour.</summary>
    Color = 0,

    /// <summary>A wave runs along the text once.</summary>
    Wave = 1,

    Jitter = 2,

    /// <summary>The characters swing from their top edges.</summary>
    Dangling = 3,

    /// <summary>One character after the other turns away, and then back.</summary>
    Reveal = 4,

    /// <summary>Whole lines tremble.</summary>
    ShakeA = 5,

    /// <summary>The characters pulse and the lines rock.</summary>
    ShakeB = 6,

    /// <summary>Bends the text in depth along a curve whenever the curve or its scale changes.</summary>
    Warp = 7,
}
