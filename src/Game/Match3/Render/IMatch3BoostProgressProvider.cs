namespace Tilewind.Match3.Render;

/// <summary>Holds the charge of the super boost.</summary>
public interface IMatch3BoostProgressProvider
{
    float GetValue();

    void SetValue(float value);
}
