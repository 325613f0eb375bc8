namespace Viruzurive.Game.Start.Starters;

/// <summary>Registers services that tie several features together, one after another: each finds those above it.</summary>
internal sealed class EntitiesLoadingOperation(IGameServicesProvider servicesProvider, StartStep[] entities, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        entities.Run(servicesProvider);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
