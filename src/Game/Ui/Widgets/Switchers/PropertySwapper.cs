namespace Tilewind.Ui.Widgets.Switchers;

/// <summary>Switches one property of several components between a new value and those that they had at first.</summary>
[AuthoredRecord]
public abstract class PropertySwapper<TComponent, TValue>
    where TComponent : Component
{
    private List<TValue>? _originalValues;

    [field: Authored]
    public TValue NewValue { get; set; } = default!;

    [field: Authored]
    public List<TComponent> Components { get; set; } = [];

    /// <summary>Stores the current values for restoring. Only the first call has an effect.</summary>
    public void StoreOriginalValues() => _originalValues ??= [.. Components.Select(GetValue)];

    public void SetNewValue()
    {
        StoreOriginalValues();
        foreach (TComponent component in Components)
            SetValue(component, NewValue);
    }

    public void SetOriginalValue()
    {
        StoreOriginalValues();
        foreach ((TComponent component, TValue value) in Components.Zip(_originalValues!))
            SetValue(component, value);
    }

    public void SetValue(bool isNew) => SetOriginalValue(!isNew);

    public void SetOriginalValue(bool isOriginal)
    {
        if (isOriginal)
            SetOriginalValue();
        else
            SetNewValue();
    }

    protected abstract TValue GetValue(TComponent component);

    protected abstract void SetValue(TComponent component, TValue value);
}
