/*
 * Turns whole lists of steps into work: loading steps become operations, and start steps are run
 * at once, both in the order of the array.
 */
namespace Viruzurive.Core.Loading;

public static class StepExtensions
{
    /// <summary>
    /// The array is filled here, so all operations exist before the first of them is performed.
    /// </summary>
    public static ILoadingOperation[] Create(this LoadingStep[] steps, IGameServicesProvider services, float progressFactor) =>
        [.. steps.Select(step => step.Create(services, progressFactor))];

    public static void Run(this StartStep[] steps, IGameServicesProvider services)
    {
        foreach (StartStep step in steps)
            step.Run(services);
    }
}
