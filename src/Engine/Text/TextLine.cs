namespace Engine.Text;

/// <summary>One line of a text that is laid out.</summary>
/// <param name="First">Its first character.</param>
/// <param name="Count">How many characters it has, the spaces at its end included.</param>
/// <param name="Width">Without the spaces at its end.</param>
/// <param name="Baseline">The height that its letters stand on.</param>
public readonly record struct TextLine(int First, int Count, float Width, float Baseline)
{
    public int Last => First + Count - 1;
}
