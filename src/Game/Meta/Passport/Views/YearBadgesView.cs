/*
 * Writes the day count it is given and switches the year objects to match; it keeps no state
 * between calls.
 */
using System.Globalization;
using Tilewind.Core.Components;

namespace Tilewind.Meta.Passport.Views;

/// <summary>Shows the days since the install, and a badge for each full year.</summary>
public sealed class YearBadgesView : QzvComponent
{
    private const int DaysPerYear = 365;

    [Authored]
    internal UiText _daysText = null!;

    [Authored]
    internal SceneObject[] _perYearHolder = [];

    [Authored]
    internal SceneObject _noYearsHolder = null!;

    public void Refresh(int daysNumber)
    {
        _daysText.Text = daysNumber.ToString(CultureInfo.InvariantCulture);
        _noYearsHolder.SetActive(daysNumber < DaysPerYear);
        // Integer division counts full years: 800 / 365 = 2 lights indexes 0 and 1, and 364 lights
        // none.
        foreach ((int year, SceneObject holder) in _perYearHolder.Index())
            holder.SetActive(year < daysNumber / DaysPerYear);
    }
}
