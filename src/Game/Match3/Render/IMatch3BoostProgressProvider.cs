namespace Tilewind.Match3.Render;

/// <summary>Keeps how full the super boost is.</summary>
public interface IMatch3BoostProgressProvider
{
    float GetValue();

    void SetValue(float value);
}
