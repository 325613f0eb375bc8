/*
 * Fills in a goal piece by piece, each class working on the same GoalPrefs. The type has to come
 * first, because the classes derived from AdventurePrefsByTypeConfigurator do nothing while it is
 * none. Reward and text look up their settings by chapter, and the duration is worked out from the
 * reward, so those steps depend on earlier ones. A step that finds no setting puts the type back
 * to none, which stops the later ones.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Adventures;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Adventures.Goals;

/// <summary>Decides one thing about a goal.</summary>
public interface IAdventureTaskGoalConfigurator
{
    /// <summary>Fills in this part of the goal. Sets the goal's type to none when nothing fits.</summary>
    void Fill(GoalPrefs prefs);
}

/// <summary>Chooses the type of the adventure. The longer a type hasn't come, the likelier it is.</summary>
public sealed class AdventureTypeConfigurator(IAdventuresTypesConfig typesConfig, IRandom<float> random, IAdventureTypesStorage storage)
    : ObjectUnderProfiler,
        IAdventureTaskGoalConfigurator
{
    /// <summary>
    /// On entry the goal's type is that of the replaced goal, or none. Only higher types take part,
    /// except that Mythical can follow itself.
    /// </summary>
    public void Fill(GoalPrefs prefs)
    {
        AdventureType lowest = (AdventureType)Math.Min((int)prefs.goalType + 1, (int)AdventureType.Mythical);
        int total = storage.adventuresSelectedTotal;
        List<(AdventureType Type, float UpTo)> shares = [];
        float sum = 0;
        for (AdventureType type = lowest; type <= AdventureType.Mythical; type++)
        {
            // The storage keeps the total at which a type last came, not how often it came. With
            // an additional weight of 0.5, a total of 7 and a type last chosen at 4, its share
            // grows by 0.5 * 3 = 1.5.
            sum +=
                typesConfig.GetAdventureTypeProbability(type)
                + typesConfig.typeProbabilityAdditionalWeight * (total - storage.GetTypeSelectedTotal(type));
            shares.Add((type, sum));
        }
        float drawn = random.Range(0, sum);
        // The sums run on, so the first one that reaches the drawn number wins: shares of 5, 3 and
        // 2 end at 5, 8 and 10, and 6.2 picks the second.
        prefs.goalType = shares.Find(share => share.UpTo >= drawn).Type;
        if (prefs.goalType == AdventureType.None)
            return;
        storage.adventuresSelectedTotal = total + 1;
        storage.SetTypeSelectedTotal(prefs.goalType, total + 1);
    }
}

/// <summary>Decides something that depends on the goal's type. A goal without a type is left alone.</summary>
public abstract class AdventurePrefsByTypeConfigurator : ObjectUnderProfiler, IAdventureTaskGoalConfigurator
{
    public void Fill(GoalPrefs prefs)
    {
        if (prefs.goalType != AdventureType.None)
            DoSelectPrefs(prefs);
    }

    protected abstract void DoSelectPrefs(GoalPrefs prefs);
}

public sealed class AdventureChapterConfigurator(IWarmodeChaptersStorage storage) : AdventurePrefsByTypeConfigurator
{
    protected override void DoSelectPrefs(GoalPrefs prefs) => prefs.chapterIndex = storage.currentChapter;
}

public sealed class AdventureRewardConfigurator(IAdventuresTypesConfig typesConfig, IRandom<int> random) : AdventurePrefsByTypeConfigurator
{
    protected override void DoSelectPrefs(GoalPrefs prefs)
    {
        int least = typesConfig.GetMinExperienceReward(prefs.goalType, prefs.chapterIndex),
            most = typesConfig.GetMaxExperienceReward(prefs.goalType, prefs.chapterIndex);
        // Either extreme counts as a missing number. Ruling them out also keeps most + 1 from
        // overflowing.
        if (least == int.MinValue || most == int.MaxValue)
            prefs.goalType = AdventureType.None;
        else
            prefs.reward = KeepTwoDigits(random.Range(least, most + 1));
    }

    /// <summary>
    /// Rounds down to two leading digits: for 1234 the unit grows to 100, and 12 * 100 gives 1200.
    /// Values up to 100 stay as they are.
    /// </summary>
    private static int KeepTwoDigits(int value)
    {
        int unit = 1;
        while (value > 100 * unit)
            unit *= 10;
        return value / unit * unit;
    }
}

public sealed class AdventureDurationConfigurator(IAdventuresTypesConfig typesConfig) : AdventurePrefsByTypeConfigurator
{
    private const float Hour = 3600;

    protected override void DoSelectPrefs(GoalPrefs prefs)
    {
        // A reward of 1200 at 400 an hour takes 3 hours, so 10800 seconds; the cast cuts off
        // fractions of a second.
        float learnedInAnHour = typesConfig.GetTimeModifier(prefs.goalType, prefs.chapterIndex);
        if (float.IsNegativeInfinity(learnedInAnHour))
            prefs.goalType = AdventureType.None;
        else
            prefs.duration = (int)(prefs.reward / learnedInAnHour * Hour);
    }
}

public sealed class AdventureTextConfigurator(IAdventureStaticTextSelector textSelector, IAdventureStaticTextParamsSelector paramsSelector)
    : AdventurePrefsByTypeConfigurator
{
    protected override void DoSelectPrefs(GoalPrefs prefs)
    {
        // The fillings belong to one text, so they can be chosen only after it.
        if (textSelector.Select(prefs.goalType, prefs.chapterIndex) is not { } text)
            prefs.goalType = AdventureType.None;
        else
            (prefs.staticText, prefs.staticTextParams) = (text, paramsSelector.Select(prefs.goalType, prefs.chapterIndex, text));
    }
}
