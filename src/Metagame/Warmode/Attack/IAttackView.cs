using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

public interface IAttackView : IPrepareForBattleView
{
    void FillWith(IProvinceInfo info);

    /// <param name="reward">What a victory brings; null hides the whole line.</param>
    void ShowReward(IRewardInfo? reward);
    void SetMercenaryPortrait(string heroId, IHeroResource avatar);
}

public interface IAttackViewLoader : IPrepareForBattleViewLoader<IAttackView>;
