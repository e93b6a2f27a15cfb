namespace Tilewind.Ui.Currencies;

/// <summary>A currency whose animation can start late, so that several of them play one after the other.</summary>
public interface ICurrencyDelayedAnimation
{
    void EnableAnimationWithDelay(float delaySeconds);
}
