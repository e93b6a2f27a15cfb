/*
 * Keeps one character instance under the holder and passes animation calls to its skeleton
 * controller. InitializeByContext must run before PrepareDeduri, which picks a template and
 * replaces the instance if needed. Until a skeleton controller has been found, or once it is gone,
 * the forwarding calls do nothing and HasAnimation returns false.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Match3.Render;
using Tilewind.Meta.Episodes;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Themes;

namespace Tilewind.Levels.Characters;

/// <summary>Shows the current theme's or location's character above the board and forwards animation requests to it.</summary>
public sealed class Match3CharacterController : QzvComponent, IContextInitializable, IM3CharacterAnimator
{
    /// <summary>
    /// The same text as LevelCharacterTemplate.Name; it is the key for the asset lookup when the
    /// theme has no character.
    /// </summary>
    private const string CityAssetName = "DeduriSpine";

    [Authored]
    internal Transform _holder = null!;

    private ICityAssetsProvider _cityAssetsProvider = null!;
    private IThemeManager _themeManager = null!;
    private SkeletonGraphicController? _skeletonController;
    private SceneObject? _characterInstance;

    public void InitializeByContext(IContext context)
    {
        _cityAssetsProvider = context.Resolve<ICityAssetsProvider>();
        _themeManager = context.Resolve<IThemeManager>();
    }

    /// <summary>Loads the character for the current theme or location, unless it is already shown.</summary>
    public void PrepareDeduri()
    {
        SceneObject? template = _themeManager.GetThemedObject<SceneObject>(ThemePlacementId.LevelCanvas_Top_Deduri)
            ?? _cityAssetsProvider.GetGenericAsset<SceneObject>(CityAssetName);
        if (template is null)
        {
            QzvDebug.LogError(LogCat.General, "Deduri prefab not found");
            return;
        }

        if (_characterInstance.IsAlive())
        {
            // Characters are told apart by name only, so two templates with the same name count as
            // the same character and the shown one stays.
            if (_characterInstance.Name == template.Name)
                return;

            _characterInstance.Destroy();
        }

        _characterInstance = Templates.Copy(template, _holder, active: true);
        _skeletonController = _characterInstance.GetInChildren<SkeletonGraphicController>(includeInactive: true);
    }

    /// <summary>
    /// The enum member's name is the animation's name, so renaming a member also changes which
    /// animation is looked up.
    /// </summary>
    public bool HasAnimation(Match3CharacterAnim animation) =>
        _skeletonController.OrNull()?.HasAnimation(animation.ToString()) ?? false;

    public void PlayAnimation(Match3CharacterAnim animation, bool loop) =>
        _skeletonController.OrNull()?.PlayAnimation(animation.ToString(), loop);

    public void SetCurrentIdleAnim(Match3CharacterAnim animation) =>
        _skeletonController.OrNull()?.SetCurrentIdleAnimation(animation.ToString());

    public void FlipX(bool isFlipped) => _skeletonController.OrNull()?.FlipX(isFlipped);

    public void Lock(bool isLocked) => _skeletonController.OrNull()?.Lock(isLocked);

    public void Freeze(bool isFrozen) => _skeletonController.OrNull()?.Freeze(isFrozen);
}
