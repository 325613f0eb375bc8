using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Ads;

namespace Viruzurive.PlayerView.Ads;

public delegate void DoubleExperienceAdWatchedDelegate(bool rewarded);

/// <summary>After a battle, a film that doubles what the heroes have learned.</summary>
public interface IDoubleExperienceAds
{
    /// <summary>Every read may draw anew, so read it once for each offer.</summary>
    bool ready { get; }

    /// <param name="heroesInfo">The experience that each hero would have, by the key of the hero's name.</param>
    void TryShow(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchedDelegate? rewardedCallback);
}

/// <summary>Offers a film that doubles experience. It has no daily limit, but a chance of its own.</summary>
public sealed class DoubleExperienceAds(IAdsProvider adsProvider, IDoubleExperienceAdWatchSuggestion suggestion, IAdsChance chance)
    : ObjectUnderProfiler,
        IDoubleExperienceAds
{
    public bool ready => adsProvider.IsReady(Placement.DoubleXP) && chance.adsAvailable;

    public void TryShow(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchedDelegate? rewardedCallback) =>
        suggestion.Show(heroesInfo, accepted =>
        {
            if (accepted)
                adsProvider.Watch(Placement.DoubleXP, rewarded => rewardedCallback?.Invoke(rewarded));
            else
                rewardedCallback?.Invoke(false);
        });
}

public delegate void DoubleExperienceAdWatchSuggestionResultDelegate(bool accepted);

public interface IDoubleExperienceAdWatchSuggestion
{
    /// <param name="heroesInfo">The experience that each hero would have, by the key of the hero's name.</param>
    void Show(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchSuggestionResultDelegate? resultCallback);
}

public sealed class DoubleExperienceAdWatchSuggestion(IQuestionDialog questionDialog, IInterpreter interpreter)
    : ObjectUnderProfiler,
        IDoubleExperienceAdWatchSuggestion
{
    public void Show(IReadOnlyDictionary<string, int> heroesInfo, DoubleExperienceAdWatchSuggestionResultDelegate? resultCallback)
    {
        string line = interpreter.Translate("default/ID_SINGLE_HERO_NEW_EXPERIENCE");
        string heroes = string.Join(
            ",",
            heroesInfo.Select(hero =>
                "<BR>" + string.Format(CultureInfo.InvariantCulture, line, interpreter.Translate(hero.Key), hero.Value)
            )
        );
        questionDialog.ShowQuestion(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("default/ID_INCREASE_HEROES_EXPERIENCE_QUESTION"), heroes),
            yes => resultCallback?.Invoke(yes)
        );
    }
}
