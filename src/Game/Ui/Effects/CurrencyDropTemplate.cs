/*
 * Builds a root with one icon and sets the start speeds, gravity and bounce of the
 * GenericCurrencyDropable on that root.
 */
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Effects;

/// <summary>A coin that hops about two of its own sizes high when it is dropped.</summary>
[Template(Name)]
public static class CurrencyDropTemplate
{
    public const string Name = "CurrencyDrop";

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: new(110));
        UiImage icon = ui.Icon(root, "Icon", "coin", 110);
        icon.CatchesPointer = true;
        // The button sits on the icon's object but the drop on the root, so the drop is given
        // references to image and button.
        root.Add<GenericCurrencyDropable>(drop =>
        {
            (drop._image, drop._imageButton) = (icon, icon.SceneObject.Add<UiButton>());
            (drop._maxStartXSpeed, drop._maxStartYSpeed, drop._grav) = (260, 900, -2600);
            (drop._baseGroundOffset, drop._maxRandomGroundOffset, drop._bounceRatio) = (-60, 40, 0.4f);
        });
        return root;
    }
}
