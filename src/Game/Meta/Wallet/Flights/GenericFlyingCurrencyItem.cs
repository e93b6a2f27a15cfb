/*
 * Keeps a reusable icon in a known state between flights. OnInstantiate records the authored scale
 * and rotation and hides the icon, OnSpawn puts both back and shows it, and OnRelease hides it
 * again. FlyingCurrency changes scale and angle in flight and does not restore them, so the reset
 * at spawn is what keeps flights independent.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>The pooled icon that flies for a currency.</summary>
public sealed class GenericFlyingCurrencyItem : QzvComponent, IPoolItem
{
    [Authored]
    internal SpriteArrayAnimator _spriteArrayAnimator = null!;

    [Authored]
    internal UiText _countText = null!;

    [Authored]
    internal UiText? _embeddedNumberText;

    private Vector3 _defaultScale;
    private Quaternion _defaultRotation;

    public SpriteArrayAnimator SpriteArrayAnimator => _spriteArrayAnimator;

    /// <summary>The currency that the icon flies for now, so that frames which load late find their icon.</summary>
    internal string? CurrencyUid { get; set; }

    public void DisplayCount(string text) => _countText.Text = text;

    public void SetEmbeddedCurrencyNumber(string text) => _embeddedNumberText?.Text = text;

    public void SetEmbeddedCurrencyNumberAlpha(float alpha) => _embeddedNumberText?.Alpha = alpha;

    public void OnInstantiate()
    {
        _defaultScale = Transform.LocalScale;
        _defaultRotation = Transform.LocalRotation;
        SceneObject.SetActive(false);
    }

    public void OnSpawn()
    {
        // FlyingCurrency takes the current scale as its base, so without this a flight ending at
        // 0.4 would make the next one start at 0.4 of the size.
        Transform.LocalScale = _defaultScale;
        Transform.LocalRotation = _defaultRotation;
        SceneObject.SetActive(true);
    }

    public void OnRelease()
    {
        // Once cleared, the icon no longer matches its former currency.
        CurrencyUid = null;
        SceneObject.SetActive(false);
    }
}
