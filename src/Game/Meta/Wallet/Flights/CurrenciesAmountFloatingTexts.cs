using System.Collections;
using System.Numerics;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Floats the amounts of a reward as a small block of icons with numbers.</summary>
public sealed class CurrenciesAmountFloatingTexts : QzvComponent
{
    /// <summary>Holds at least one image and one label.</summary>
    [Authored]
    internal SceneObject _itemTemplate = null!;

    /// <summary>The duration of the floating animation, in seconds.</summary>
    [Authored]
    internal float _floatingAnimationDuration = 3;

    [Authored]
    internal float _flyAnimationDelay = 2.8f;

    [Authored]
    internal int _itemsPerLine = 3;

    [Authored]
    internal float _itemsDistanceX = 100;

    [Authored]
    internal float _itemsDistanceY = 100;

    // Both curves run over the time of the float, from 0 to 1.
    [Authored]
    internal Curve _scaleCurve = Curve.Lines((0, 1), (1, 1));

    [Authored]
    internal Curve _positionYCurve = Curve.Lines((0, 0), (1, 0));

    /// <summary>How many items <see cref="DebugSetLayut"/> shows.</summary>
    [Authored]
    internal int _debugLayout = 3;

    private readonly List<SceneObject> _itemsInstances = [];
    private readonly List<(string CurrencyUid, string AmountText)> _pending = [];
    private CurrencyIconsLoader _iconsLoader = null!;
    private ICurrenciesCountProvider _currenciesCountProvider = null!;

    /// <summary>The seconds after the start of a float at which coins should fly.</summary>
    public float FlyingCoinsAnimationDelay => _flyAnimationDelay;

    public void Init(CurrencyIconsLoader iconsLoader, ICurrenciesCountProvider currenciesCountProvider)
    {
        _itemTemplate.SetActive(false);
        _iconsLoader = iconsLoader;
        _currenciesCountProvider = currenciesCountProvider;
    }

    /// <summary>Adds an item to the block that the next <see cref="StartFloatingAnimation"/> shows.</summary>
    public void AddCurrencyDisplay(string currencyUid, int amount) =>
        _pending.Add((currencyUid, _currenciesCountProvider.GetLocalizedCount(currencyUid, amount)));

    public void StartFloatingAnimation()
    {
        while (_itemsInstances.Count < _pending.Count)
            _itemsInstances.Add(Templates.Copy(_itemTemplate, _itemTemplate.Transform.Parent));

        foreach ((int index, SceneObject item) in _itemsInstances.Index())
        {
            item.SetActive(index < _pending.Count);
            if (!item.ActiveSelf)
                continue;

            (string uid, string amount) = _pending[index];
            ((UiRect)item.Transform).AnchoredPosition = GetItemPosition(index, _pending.Count);
            UiText label = item.GetInChildren<UiText>(includeInactive: true)!;
            label.Text = amount;
            label.Enabled = _currenciesCountProvider.ShouldDisplayCount(uid);
            LoadIcon(item.GetAllInChildren<UiImage>(includeInactive: true)[^1], uid).Forget();
        }

        _pending.Clear();
        StopRoutines();
        StartRoutine(Float());
    }

    public void DebugSetLayut()
    {
        for (int i = 0; i < _debugLayout; i++)
            AddCurrencyDisplay(WalletCurrencies.RegularCurrency, 15);

        StartFloatingAnimation();
    }

    /// <summary>Lines are centred. A lone item on the last line is joined by the last one of the line above.</summary>
    internal Vector2 GetItemPosition(int index, int count)
    {
        int perLine = Math.Max(_itemsPerLine, 1);
        int lines = (count + perLine - 1) / perLine;
        (int row, int column) = Math.DivRem(index, perLine);
        int capacity = perLine;
        if (perLine > 1 && lines > 1 && count % perLine == 1)
        {
            if (row == lines - 1)
                column++;
            else if (row == lines - 2)
                capacity--;

            if (row == lines - 2 && column == perLine - 1)
                (row, column) = (lines - 1, 0);
        }

        int width = Math.Min(capacity, column + count - index);
        var cell = new Vector2(column - (Math.Max(width - 1, 0) / 2f), ((lines - 1) / 2f) - row);
        return cell * new Vector2(_itemsDistanceX, _itemsDistanceY);
    }

    private async Task LoadIcon(UiImage image, string currencyUid)
    {
        Sprite? icon = await _iconsLoader.LoadAndGetCurrencySpriteAsync(currencyUid, logError: true);
        image.OrNull()?.Sprite = icon;
    }

    private IEnumerator Float()
    {
        for (float timer = 0; timer < _floatingAnimationDuration;)
        {
            timer += FrameTime.Delta;
            float share = timer / _floatingAnimationDuration;
            Transform.LocalScale = new Vector3(_scaleCurve.At(share));
            Transform.LocalPosition = new Vector3(0, _positionYCurve.At(share), 0);
            yield return null;
        }

        _itemsInstances.ForEach(static item => item.SetActive(false));
    }
}
