using System.Numerics;
using Engine.Motion;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Trivia.Questions;

/// <summary>The base of the question and answer cards. Each has a template with a picture and one without.</summary>
public abstract class TriviaCard : QzvComponent
{
    private const float HiddenScale = 0.85f;
    private const double PopSeconds = 0.35;

    [Authored]
    internal UiImage? _image;

    /// <summary>Copies the template that suits the state of the pictures.</summary>
    public static T Create<T>(T withImage, T withoutImage, TriviaImagesLoader images, Transform root)
        where T : TriviaCard =>
        Templates.Copy((images.IsImagesReady ? withImage : withoutImage).SceneObject, root, active: false).Get<T>()!;

    public void Show(double delaySeconds = 0)
    {
        SceneObject.SetActive(true);
        Transform.LocalScale = new Vector3(HiddenScale);
        Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack).After(delaySeconds).Unscaled();
    }

    public void Hide() => Transform.ScaleTo(HiddenScale, PopSeconds).Unscaled();

    /// <param name="spriteName">Names the picture in the error that is logged if it is missing.</param>
    protected void SetupImage(TriviaImagesLoader images, Sprite? sprite, string spriteName)
    {
        if (_image is null)
            return;

        if (!images.IsImagesReady)
        {
            QzvDebug.LogError(
                LogCat.General, "Attempt to show card with images when images are not loaded yet, that should not be the case");
        }
        else if (sprite is null)
        {
            QzvDebug.LogError(LogCat.General, $"{spriteName} is not ready");
        }

        _image.Enabled = images.IsImagesReady;
        _image.Sprite = sprite;
        if (sprite is null)
            return;

        Vector2 scales = _image.Rect.Size / sprite.Size;
        _image.Rect.SizeDelta = sprite.Size * Math.Min(scales.X, scales.Y);
    }
}
