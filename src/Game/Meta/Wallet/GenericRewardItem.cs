using Tilewind.Core.Components;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Wallet;

/// <summary>The icon of a reward, which can turn through the frames of its sprite sheet.</summary>
public sealed class GenericRewardItem : QzvComponent
{
    [Authored]
    internal SpriteArrayAnimator _spriteArrayAnimator = null!;

    public void Setup(Sprite[] sprites) => _spriteArrayAnimator.SetupSprites(sprites);

    public void StartRotationAnimation() => _spriteArrayAnimator.StartAnimation();

    public void StopRotationAnimation() => _spriteArrayAnimator.StopAnimation();
}
