/*
 * Adds income to the wallet and then shows it in two stages: currencies fly to their counters, and
 * after that one dialog for each full store appears. StorageLimits divides the income, RoomAdvice
 * completes the texts, and the local End functions join the stages through callbacks. The wallet
 * is changed before the first icon starts, so the amounts never wait for the animation. When
 * nothing can fly, the messages begin at once.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;

namespace Viruzurive.Player.Storehouse;

/// <summary>Collects before the player's eyes: currencies fly to their counters, then he reads which stores are full.</summary>
/// <param name="collectionAnimator">None where nothing can fly.</param>
/// <param name="buildingStructure">None while there is no city.</param>
public sealed class ResourcesCollector(
    ICurrencyRepository currencyRepository,
    IResourceCollectAnimator? collectionAnimator,
    IInterpreter interpreter,
    IResourcesStorageCapacityProvider capacityProvider,
    ICityBuildingStructure? buildingStructure,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IResourcesCollector
{
    private readonly StorageLimits limits = new(currencyRepository, capacityProvider);
    private readonly RoomAdvice advice = new(buildingStructure, currencyRepository, interpreter);

    public bool CanFullyCollect(IIncome income) => limits.HasRoomFor(income);

    public void CollectResources(
        IIncome income,
        bool ignoreLimits,
        IResourceCollectionEffectConfig collectionEffectConfig,
        Action<IResourcesCollectionResult>? appliedCallback,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    )
    {
        IResourcesCollectionResult result = limits.Split(income, ignoreLimits);
        // LimitMessages is lazy. Spreading it into an array fixes the texts now, before the wallet
        // changes and callbacks run.
        string[] messages = [.. LimitMessages(result.rejectedResources)];
        // With nothing accepted there is no flight to wait for, so the messages start directly.
        if (result.acceptedResources.currenciesMix.Any())
        {
            currencyRepository.AddIncome(result.acceptedResources, notify: true, playSound: true);
            ShowCollectionAnimationEffect(collectionEffectConfig, result.acceptedResources, End);
        }
        else
            End();
        appliedCallback?.Invoke(result);

        void End() => ShowMessages(messages, 0, () => endVisualizingCallback?.Invoke(result));
    }

    public void CollectResources(
        IReadOnlyList<ResourceCollectionAnimationParams> animations,
        bool ignoreLimits,
        Action<IResourcesCollectionResult>? endVisualizingCallback
    )
    {
        // All splits are made before the first income is added, so each is measured against the
        // same amounts in the wallet.
        IResourcesCollectionResult[] results = [.. animations.Select(animation => limits.Split(animation.income, ignoreLimits))];
        // Counts the incomes that still have something to show, to find the last of them. If the
        // second of three is rejected whole, left starts at 2, becomes 1 at the first and 0 at the
        // third, which gets End.
        int left = results.Count(result => result.acceptedResources.currenciesMix.Any());
        // Several provinces can overflow the same store; the player reads equal texts only once.
        string[] messages = [.. results.SelectMany(result => LimitMessages(result.rejectedResources)).Distinct()];
        if (left == 0)
        {
            End();
            return;
        }
        for (int i = 0; i < results.Length; i++)
        {
            IIncome accepted = results[i].acceptedResources;
            if (accepted.currenciesMix.Any())
            {
                left--;
                currencyRepository.AddIncome(accepted, notify: true, playSound: true);
                // Only the last income shown carries End. Passing it to each would open the
                // messages several times.
                ShowCollectionAnimationEffect(animations[i].effectConfig, accepted, left == 0 ? End : null);
            }
            animations[i].appliedCallback?.Invoke(results[i]);
        }

        // The end callback runs once per income, after the last message is closed.
        void End() => ShowMessages(messages, 0, () =>
            {
                foreach (IResourcesCollectionResult result in results)
                    endVisualizingCallback?.Invoke(result);
            });
    }

    private void ShowCollectionAnimationEffect(
        IResourceCollectionEffectConfig effectConfig,
        IIncome collectedResources,
        Action? effectEndCallback
    )
    {
        // An accepted currency that the config doesn't show is already in the wallet and just
        // doesn't fly. Without an animator nothing does.
        string[] flying = collectionAnimator is null ? [] : [.. collectedResources.currenciesMix.Where(effectConfig.ShowEffectFor)];
        for (int i = 0; i < flying.Length; i++)
            collectionAnimator!.ShowWithCurrencyId(
                flying[i],
                effectConfig.GetResourceSprite(flying[i]),
                effectConfig.GetResourceWorldPosition(flying[i]),
                effectConfig.GetCurrencyParticlesScale(flying[i]),
                collectedResources.GetCurrencyAmount(flying[i]),
                blockInput: true,
                i == flying.Length - 1 ? effectEndCallback : null
            );
        // No flight will call back in this case, so the callback is called here; otherwise the
        // messages and the caller's end callback would never come.
        if (flying.Length == 0)
            effectEndCallback?.Invoke();
    }

    /// <summary>
    /// Gives one text for each rejected currency, with its translated name and its whole limit, not
    /// the amount that was lost.
    /// </summary>
    private IEnumerable<string> LimitMessages(IIncome rejected)
    {
        foreach (string currency in rejected.currenciesMix)
        {
            string text = string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate("default/ID_RESOURCE_LIMIT_ACHIEVED"),
                interpreter.Translate(currencyRepository.GetCurrencyLocalizationNameId(currency)),
                capacityProvider.GetGlobalResourceLimit(currency)
            );
            // The advice may be empty, and TrimEnd then removes the space left after the text.
            yield return $"{text} {advice.For(currency)}".TrimEnd();
        }
    }

    /// <summary>
    /// Shows one message at a time: closing one opens the next, and closing the last calls the
    /// callback. An empty array calls it at once.
    /// </summary>
    private void ShowMessages(string[] messages, int index, Action messagesShownCallback)
    {
        if (index == messages.Length)
            messagesShownCallback();
        else
            messageDialog.ShowMessage(messages[index], () => ShowMessages(messages, index + 1, messagesShownCallback));
    }

    /// <summary>
    /// StorageLimits creates this for the quiet collector too.
    /// </summary>
    public sealed record ResourcesCollectionResult(IIncome acceptedResources, IIncome rejectedResources) : IResourcesCollectionResult;
}
