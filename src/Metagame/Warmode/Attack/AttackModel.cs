/*
 * Keeps the state of one attack: the province, the boosters and the way to a hired mercenary.
 * SetProvince comes first; the province then supplies the map, the info and the ids of the
 * defenders, which the hero repository turns into heroes. A mercenary is first chosen and then
 * paid for, and his id reaches the caller only after the payment succeeds. Subclasses can add a
 * reward and read the province and the boosters through protected properties.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.BattleSetup.Boosters;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Warmode.Mercenaries;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Pictures;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Attack;

/// <summary>The preparation of a battle for a province.</summary>
public interface IAttackModel : IPrepareForBattleModel
{
    /// <summary>
    /// Tells of a choice, not of a hiring: it is raised before any payment.
    /// </summary>
    event Action<string, IHeroResource> OnMercenarySelected;

    int provinceId { get; }
    void SetProvince(IVictimProvince province);
    IProvinceInfo provinceInfo { get; }

    /// <summary>What a victory brings. None where there is nothing left to win but the land.</summary>
    IRewardInfo? rewardInfo { get; }

    /// <summary>Says what of it the stores have no room for; empty when all of it would come in.</summary>
    string lackOfRoom { get; }

    /// <summary>Takes the province without a battle.</summary>
    void OccupyProvince();
    void ApplyBoostersPack(IBoostersPack pack);
    void SelectMercenaries();

    /// <param name="usedCallback">Called with the mercenary's id once he has been paid.</param>
    void UseMercenary(Action<string> usedCallback);

    /// <returns>The chosen mercenary's id and portrait; both are null while nobody is chosen.</returns>
    (string? HeroId, IHeroResource? Avatar) GetSelectedMercenaryData();
}

/// <summary>
/// The team size of 3 given to the base class has to agree with Places in AttackTemplate, which
/// draws that many places.
/// </summary>
public abstract class AttackModel<TInjection>(
    IHeroesRepository heroesRepository,
    IBattleLoader battleLoader,
    TInjection battleInjection,
    IHeroesHealthProvider heroesHealthProvider,
    ITutorialStorage tutorialStorage,
    IMercenariesProvider mercenariesProvider,
    IMercenaryHirePayment mercenaryHirePayment
)
    : PrepareForBattleModel<TInjection>(
        heroesRepository,
        battleLoader,
        battleInjection,
        heroesHealthProvider,
        tutorialStorage,
        maxAttackTeamSize: 3
    ),
        IAttackModel
    where TInjection : MetagameInjection
{
    /// <summary>
    /// Null until SetProvince; other members read it through victimProvince, which throws instead
    /// of returning null.
    /// </summary>
    private IVictimProvince? victim;

    public event Action<string, IHeroResource>? OnMercenarySelected;

    public override bool mercenariesUnlocked => mercenariesProvider.mercenariesUnlocked;
    public int provinceId => victimProvince.id;
    public IProvinceInfo provinceInfo => victimProvince.info;
    /// <summary>
    /// A plain attack brings nothing but the land; a subclass with a reward overrides this and
    /// lackOfRoom.
    /// </summary>
    public virtual IRewardInfo? rewardInfo => null;
    public virtual string lackOfRoom => "";

    protected IVictimProvince victimProvince =>
        victim ?? throw new InvalidOperationException("Nobody has said which province is attacked.");
    protected IBoostersPack? boostersPack { get; private set; }

    /// <summary>
    /// The heroes are looked up anew each time the result is enumerated, and ids without a hero are
    /// left out.
    /// </summary>
    public override IEnumerable<IHero> GetDefenders() => victimProvince.GetDefenders().Select(GetHeroBy).OfType<IHero>();

    /// <summary>
    /// Both are set together so that boosters chosen for one province aren't carried into the
    /// battle for another.
    /// </summary>
    public void SetProvince(IVictimProvince province) => (victim, boostersPack) = (province, null);

    public void OccupyProvince() => victimProvince.belongToUser = true;

    public void ApplyBoostersPack(IBoostersPack pack) => boostersPack = pack;

    public void SelectMercenaries() => mercenariesProvider.SelectMercenary(TellMercenary);

    /// <summary>
    /// A full team ends this before anything is paid, and the callback isn't called. If a mercenary
    /// is already chosen, payment follows directly. Otherwise the player chooses first, the view
    /// hears of the choice through TellMercenary, and then payment begins.
    /// </summary>
    public void UseMercenary(Action<string> usedCallback)
    {
        if (attackTeamFull)
            return;
        if (mercenariesProvider.selectedMercenaryId.Length > 0)
            HireMercenary(usedCallback);
        else
            mercenariesProvider.SelectMercenary(heroId =>
            {
                TellMercenary(heroId);
                HireMercenary(usedCallback);
            });
    }

    /// <summary>
    /// A chosen id that has no hero in the repository gives two nulls as well, so the id never
    /// comes without its hero.
    /// </summary>
    public (string? HeroId, IHeroResource? Avatar) GetSelectedMercenaryData() =>
        GetHeroBy(mercenariesProvider.selectedMercenaryId) is { } hero ? (hero.id, hero.miniAvatarResource) : (null, null);

    protected override string GetBattleMap() => victimProvince.map;

    private void HireMercenary(Action<string> hiredCallback) =>
        mercenaryHirePayment.Perform(success =>
        {
            // The id is read when the payment ends, not when it begins. After a failed payment
            // nothing is called, and the team stays as it was.
            if (success)
                hiredCallback(mercenariesProvider.selectedMercenaryId);
        });

    private void TellMercenary(string heroId)
    {
        // An id without a hero raises no event, because there would be no portrait to send.
        if (GetHeroBy(heroId) is { } hero)
            OnMercenarySelected?.Invoke(heroId, hero.miniAvatarResource);
    }
}
