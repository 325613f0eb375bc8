namespace Viruzurive.Core.Loading;

/// <summary>A line in a list of what is done at once, such as all that starts after a regime has been loaded.</summary>
public sealed class StartStep(Action<IGameServicesProvider> run)
{
    public void Run(IGameServicesProvider services) => run(services);
}
