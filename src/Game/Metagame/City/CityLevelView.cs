/*
 * Shows the city's level on a label. The text arrives ready made, so its format is up to the
 * caller, and it can't be read back through the interface.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Canvas;

namespace Viruzurive.Game.Metagame.City;

public interface ICityLevelView
{
    string cityLevel { set; }
}

public sealed class CityLevelView : ComponentUnderProfiler, ICityLevelView
{
    public required Label level { get; init; }

    public string cityLevel { set => level.text = value; }
}
