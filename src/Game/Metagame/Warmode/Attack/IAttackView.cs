/*
 * An attack window that extends the battle preparation view with a province, an optional reward
 * and a mercenary's portrait; its loader is the preparation loader bound to this view type.
 */
using Viruzurive.Game.Metagame.BattleSetup.Preparation;
using Viruzurive.Game.Metagame.Heroes.Portraits;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Game.Metagame.Warmode.Attack;

public interface IAttackView : IPrepareForBattleView
{
    void FillWith(IProvinceInfo info);

    /// <param name="reward">None hides the whole line.</param>
    void ShowReward(IRewardInfo? reward);
    void SetMercenaryPortrait(string heroId, IHeroResource avatar);
}

public interface IAttackViewLoader : IPrepareForBattleViewLoader<IAttackView>;
