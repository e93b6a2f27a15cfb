using System.Numerics;

namespace Tilewind.DevTools.Gallery;

/// <summary>Lets a wave run through the letters of the text on the same object.</summary>
internal sealed class WaveLetters : Component
{
    private const float Height = 9;

    protected override void OnFrame()
    {
        UiText text = SceneObject.Get<UiText>()!;
        text.ResetCharacters();
        ReadOnlySpan<TextCharacter> letters = text.Layout.Characters;
        for (int i = 0; i < letters.Length; i++)
        {
            float lift = MathF.Sin((float)(FrameTime.Now * 4) + (i * 0.5f)) * Height;
            text.ChangeCharacter(i, Matrix4x4.CreateTranslation(0, lift, 0));
        }
    }
}
