/*
 * Holds the tasks about defending against other players: repelled attacks, and the unlocking and
 * upgrading of defence buffs. The buff tasks add one for each matching event. WinPvpDefence
 * instead reads a history of battles and keeps the time of the newest one seen, which it saves
 * beside the count so that a reloaded history isn't counted again.
 */
using Viruzurive.BattleScene.Skins;
using Viruzurive.Player.Duels.History;
using Viruzurive.Player.Heroes.Equipment.Skins;

namespace Viruzurive.PlayerView.Equipment.Skins.Tasks;

/// <summary>
/// Counts attacks that the player's heroes have repelled while he was away. An attack that is reported several times counts once.
/// </summary>
public class WinPvpDefence(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    private const string TimeKey = "t";

    private int lastProcessedTime;

    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is not WinPvpDefenceEvent history)
            return;
        // The old mark stays in force for the whole batch, so the order of the records doesn't
        // matter. With a mark of 100, wins at 120 and then 110 both count, a win at 90 doesn't,
        // and the mark becomes 120.
        int newest = lastProcessedTime;
        foreach (IPvpHistoryResponseRecord defence in history.defends)
        {
            newest = Math.Max(newest, defence.battleTime);
            if (defence.battleTime > lastProcessedTime && defence.battleWon && IsDefendedBy(history.heroIds))
                Complete();
        }
        if (newest == lastProcessedTime)
            return;
        // A lost battle moves the mark too. Complete has already raised OnChanged with the old
        // mark, so Changed is raised again to let a listener save the new one.
        lastProcessedTime = newest;
        Changed();
    }

    public override void Load(HeroSkinTaskContent data)
    {
        base.Load(data);
        lastProcessedTime = data.ReadInt(TimeKey);
    }

    public override HeroSkinTaskContent Save()
    {
        HeroSkinTaskContent content = base.Save();
        content.WriteInt(TimeKey, lastProcessedTime);
        return content;
    }

    protected virtual bool IsDefendedBy(string[] heroIds) => true;
}

public sealed class WinPvpDefenceWithHero(HeroSkinParametersConfig.Record record) : WinPvpDefence(record)
{
    protected override bool IsDefendedBy(string[] heroIds) => heroIds.Contains(asked.param_hero);
}

public sealed class UnlockDefenceBuffs(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is UnlockDefenceBuffEvent)
            Complete();
    }
}

public sealed class UpgradeDefenceBuffsXTimes(HeroSkinParametersConfig.Record record) : HeroSkinTask(record)
{
    public override void OnEvent(IHeroSkinEvent? ev)
    {
        if (ev is UpgradeDefenceBuffEvent)
            Complete();
    }
}
