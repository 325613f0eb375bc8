namespace Viruzurive.Core.Loading;

/// <summary>A line in a list of what is done at once, such as all that starts after a regime has been loaded. A feature that isn't built yet stands there by its name.</summary>
public sealed class StartStep(Action<IGameServicesProvider> run)
{
    /// <param name="meanwhile">Starts the part of it that stands already.</param>
    public StartStep(string unbuilt, Action<IGameServicesProvider>? meanwhile = null) : this(meanwhile ?? (static _ => { }))
    {
        unbuiltName = unbuilt;
    }

    public string? unbuiltName { get; }

    public void Run(IGameServicesProvider services) => run(services);
}
