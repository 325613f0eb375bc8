/*
 * Holds the tasks that are earned outside battles against other players, such as reaching waves,
 * building, buying, rank, ads and gold. Each waits for its own type of event, compares it with the
 * values in its config record and calls Complete on a match. The record's custom text means
 * something different to each task that reads it: a number, a building with its grade, or a pack.
 * BuildBuilding and BuyShopPack also have a RetrospectiveTest, which looks at what the player
 * already has instead of waiting for an event.
 */
using System.Globalization;
using Viruzurive.BattleScene.Skins;
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment.Skins;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

public sealed class UnlockWave(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    private const string LastKey = "w";

    private readonly int wave_number = Read(record.custom);
    /// <summary>
    /// Highest wave counted so far; saved so that a wave already counted doesn't count again after
    /// a restart.
    /// </summary>
    private int lastWaveNumber;

    /// <summary>
    /// Replaces the base key for the count in saved data. Changing it would make Load miss the
    /// progress that players have saved.
    /// </summary>
    protected override string currentCountKeyForContent => "max_wave";

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        // The wave must be of the asked type, reach wave_number and be beyond the last one
        // counted. With wave_number 10 and 12 already counted, 9 and 12 are ignored and 13 counts.
        if (
            ev is not UnlockWaveEvent wave
            || wave.waveType != asked.wave_type
            || wave.waveNumber < wave_number
            || wave.waveNumber <= lastWaveNumber
        )
            return;
        // Set before Complete, which raises OnChanged: a listener that saves at that moment then
        // stores the new wave with the new count.
        lastWaveNumber = wave.waveNumber;
        Complete();
    }

    public override void Load(HeroSkinTaskContent data)
    {
        base.Load(data);
        lastWaveNumber = data.ReadInt(LastKey);
    }

    public override HeroSkinTaskContent Save()
    {
        HeroSkinTaskContent content = base.Save();
        content.WriteInt(LastKey, lastWaveNumber);
        return content;
    }

    protected override string SubCreateDesc(string src, IInterpreter interpreter) =>
        src.Replace(Custom, wave_number.ToString(CultureInfo.InvariantCulture))
            .Replace("{[WAVETYPE]}", interpreter.Translate("skins/waveType_" + asked.wave_type.ToLowerInvariant()));
}

public sealed class BuildBuilding : HeroSkinTask
{
    private readonly ICityBuildingsStateStorage buildingStorage;
    private readonly string buildingId = "";
    private readonly int buildingGrade;
    /// <summary>
    /// Set only by RetrospectiveTest, which therefore has to run before CreateDesc if the text is
    /// to name the building.
    /// </summary>
    private string localizationId = "";

    public BuildBuilding(HeroSkinParametersConfig.Record record, ICityBuildingsStateStorage buildingStorage)
        : base(record)
    {
        this.buildingStorage = buildingStorage;
        // Spaces are dropped first, so "tower _ 3" gives the id "tower" and grade 3. A grade that
        // isn't a number becomes 0, and parts after the second are ignored. An id that itself
        // contains an underscore would be cut.
        string[] parts = record.custom.Replace(" ", "").Split('_');
        if (parts.Length < 2)
            Log.Error($"HeroSkinTask.BuildBuilding ~ invalide building name [{record.custom}] for skin [{record.reward}]");
        else
            (buildingId, buildingGrade) = (parts[0], Read(parts[1]));
    }

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        // The event tells which building was built, but the grade is taken from the storage, so
        // the storage must be up to date when the event arrives.
        if (ev is BuildBuildingEvent built && built.buildingId == buildingId && buildingStorage.GetGradeFor(buildingId) >= buildingGrade)
            Complete();
    }

    /// <summary>Completes the task at once if the building already stands.</summary>
    public void RetrospectiveTest(ICityBuildingStructure buildingStructure)
    {
        if (buildingStructure.GetBuildingBy(buildingId) is not { } building)
            return;
        // Uses the grade that is asked for, not the current one, and is done before the grade test
        // so that an unfinished task can be described too.
        localizationId = building.GetGradeLocalizationId(buildingGrade);
        if (building.currentGradeLevel >= buildingGrade)
            Complete();
    }

    protected override string SubCreateDesc(string src, IInterpreter interpreter) =>
        src.Replace(Custom, interpreter.Translate("city/" + localizationId));
}

public sealed class BuyShopPack(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public string shopPackId => asked.custom;

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is BuyShopPackEvent bought && bought.packId == shopPackId)
            Complete();
    }

    /// <summary>Completes the task at once if the player already has the pack.</summary>
    public void RetrospectiveTest(IShopStorage shopStorage)
    {
        // The isCompleted test keeps a repeated call from pushing the count past its goal.
        if (!isCompleted && shopStorage.GetPacksPurchasesTotal(shopPackId) > 0)
            Complete();
    }

    protected override string SubCreateDesc(string src, IInterpreter interpreter) =>
        src.Replace(Custom, interpreter.Translate($"packs/{shopPackId}"));
}

public sealed class GainPvpRank(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    private readonly int rank = Read(record.custom);

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        // A lower number is a better rank: if 10 is asked for, 10 and 3 count and 11 doesn't.
        if (ev is GainPvpRankEvent gained && gained.rank <= rank)
            Complete();
    }

    protected override string SubCreateDesc(string src, IInterpreter interpreter) =>
        src.Replace(Custom, rank.ToString(CultureInfo.InvariantCulture));
}

public sealed class Free(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is FreeHeroEvent given && given.heroId == rewardHero)
            Complete();
    }
}

public sealed class ViewAds(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is ViewAdsEvent)
            Complete();
    }
}

public sealed class PayGold(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        // The payment must be for this task's own skin and cover at least its price; paying more
        // counts as well.
        if (ev is PayGoldHeroEvent paid && paid.heroId == rewardHero && paid.gold >= gold)
            Complete();
    }
}

public sealed class ServerUnlock(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        // Ignores case in the id, unlike the exact comparisons in Free and PayGold.
        if (ev is ServerUnlockEvent granted && string.Equals(granted.rewardId, rewardHero, StringComparison.OrdinalIgnoreCase))
            Complete();
    }
}
