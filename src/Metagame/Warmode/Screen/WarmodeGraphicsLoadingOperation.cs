/*
 * Loads the campaign's graphics as one step of a longer loading, registers them for later users
 * and adds this step's share to the progress bar.
 */
namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Fails when the player has closed the message that says what is missing.</summary>
public sealed class WarmodeGraphicsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : ObjectUnderProfiler,
        ILoadingOperation
{
    /// <summary>
    /// Becomes true only after a successful load. After an error Perform goes on yielding, and the
    /// caller learns of the failure through OnFailed.
    /// </summary>
    private bool finished;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        servicesProvider
            .Require<IWarmodeGraphicsLoader>()
            .Load(
                (graphics, error) =>
                {
                    if (graphics is null)
                    {
                        servicesProvider.Require<IMessageDialog>().ShowMessage(error!, OnFailed);
                        return;
                    }
                    servicesProvider.Register(graphics, GameData.Warmode);
                    servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
                    finished = true;
                }
            );
        while (!finished)
            yield return null;
    }
}
