using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

public interface IAttackView : IPrepareForBattleView
{
    void FillWith(IProvinceInfo info);

    /// <param name="reward">What a victory brings; null hides the whole line.</param>
    /// <param name="lackOfRoom">What of it the stores have no room for; may be empty.</param>
    void ShowReward(IRewardInfo? reward, string lackOfRoom);
    void SetMercenaryPortrait(string heroId, IHeroResource avatar);
}

public interface IAttackViewLoader : IPrepareForBattleViewLoader<IAttackView>;
