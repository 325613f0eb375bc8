using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Core.Starters;

/// <summary>A line in the list of what starts after a regime has been loaded. One of a feature that isn't built yet does nothing.</summary>
public sealed class StartStep(Action<IGameServicesProvider> run)
{
    public StartStep(string unbuilt) : this(static _ => { })
    {
        unbuiltName = unbuilt;
    }

    public string? unbuiltName { get; }

    public void Run(IGameServicesProvider services) => run(services);
}
