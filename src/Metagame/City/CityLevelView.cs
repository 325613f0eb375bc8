/*
 * Puts the city's level, already written as text by the caller, on a label.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Metagame.City;

public interface ICityLevelView
{
    string cityLevel { set; }
}

public sealed class CityLevelView : ComponentUnderProfiler, ICityLevelView
{
    public required Label level { get; init; }

    public string cityLevel
    {
        set => level.text = value;
    }
}
