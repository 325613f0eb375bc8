using Viruzurive.BattleScene.Skins;
using Viruzurive.Player.Duels.History;

namespace Viruzurive.PlayerView.Equipment.Skins;

/// <param name="rank">1 is the best.</param>
public sealed record GainPvpRankEvent(int rank) : IHeroSkinEvent;

/// <param name="waveType">The mode in which the wave was reached: tower, survival, onevsone or draft.</param>
/// <param name="wave">Counted from 0.</param>
public sealed class UnlockWaveEvent(string waveType, int wave) : IHeroSkinEvent
{
    public string waveType { get; } = waveType;
    public int waveNumber { get; } = wave + 1;
}

public sealed record PayGoldHeroEvent(string heroId, int gold) : IHeroSkinEvent;

public sealed record FreeHeroEvent(string heroId) : IHeroSkinEvent;

public sealed record ServerUnlockEvent(string rewardId) : IHeroSkinEvent;

public sealed record BuildBuildingEvent(string buildingId) : IHeroSkinEvent;

public sealed record BuyShopPackEvent(string packId) : IHeroSkinEvent;

public sealed record UnlockDefenceBuffEvent : IHeroSkinEvent;

public sealed record UpgradeDefenceBuffEvent : IHeroSkinEvent;

public sealed record ViewAdsEvent : IHeroSkinEvent;

/// <param name="heroIds">The heroes who defended.</param>
public sealed record WinPvpDefenceEvent(string[] heroIds, IEnumerable<IPvpHistoryResponseRecord> defends) : IHeroSkinEvent;
