/*
 * Shows a window of the provinces that can be attacked, a row for each with the defenders' faces,
 * the reward and an attack button. OpenFor fetches the registered view or builds it, then fills
 * and opens it. FillFrom throws the old rows away and makes new ones, so nothing a row holds
 * outlives the next fill. A row's button hands its province to the attack controller, together
 * with a callback that fills the list again. ProvincesListTemplate builds the window and gives the
 * view the container that the rows go into.
 */
using Viruzurive.Core.Device;
using Viruzurive.Engine.Canvas;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Rewards;
using Viruzurive.Game.Metagame.Heroes;
using Viruzurive.Game.Metagame.Warmode.Attack;
using Viruzurive.Game.Metagame.Warmode.Provinces;

namespace Viruzurive.Game.Metagame.Warmode.Battles;

/// <summary>What can be attacked, as long as there is no map to point at it.</summary>
public sealed class ProvincesList : Widget
{
    private const string Path = "Metagame/UI/Widgets/ProvincesList";
    private const float FrameSize = 64, Face = 52;

    public required Transform rows { get; init; }

    /// <summary>Over whatever is open.</summary>
    public static void OpenFor(IGameServicesProvider services, GameData section)
    {
        // The first call makes the view and registers it under the caller's section; while it
        // stays registered, later calls reuse it.
        ProvincesList? list = services.Get<ProvincesList>();
        if (list is null)
        {
            list = services.Require<Transform>(SubsystemIdentity.UI_MANAGER).MakeView<ProvincesList>(Path);
            services.Register(list, section);
        }
        list.FillFrom(services);
        list.Open();
    }

    private void FillFrom(IGameServicesProvider services)
    {
        // Made anew for each fill instead of being kept in the view, which outlives a single
        // opening.
        ProvinceAttack attack = new(services);
        IInterpreter interpreter = services.Require<IInterpreter>();
        // The same view is filled on each opening and again by the attack callback, so without
        // this the old rows would stay above the new ones.
        rows.DestroyChildren();
        bool hasTeam = attack.team.Count > 0;
        foreach (IProvince province in attack.targets) AddRow(province);

        void AddRow(IProvince province)
        {
            Row row = rows.AddListRow(84, province.tag);
            // The width is 3 * 64 + 4 = 196 whatever the number of defenders, so the texts beside
            // them begin at the same place in each row.
            Row faces = row.transform.AddRow(2, "Defenders").Taking(width: 3 * FrameSize + 4);
            faces.alignment = new(0, .5f);
            IHeroesRepository heroes = services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
            // OfType drops the nulls as well, so a defender whom the repository doesn't know costs
            // a face and not an exception.
            foreach (IHero defender in province.GetEnemyDefenders().Select(heroes.GetHeroBy).OfType<IHero>())
            {
                Image back = faces.transform.AddPicture("portrait/theirs", FrameSize, FrameSize, defender.id);
                Image face = back.transform.AddPlace("Face").sceneObject.Add(new Image { keepsSize = true, sprite = defender.miniAvatarResource.GetHeroSprite() });
                face.rectangle.Pin(new(.5f), Vector2.Zero, new(Face));
            }
            Column about = row.transform.AddColumn(2, "About").Taking(share: 1);
            about.alignment = new(0, .5f);
            about.transform.AddText(TextStyles.RowTitle, province.name);
            about.transform.AddText(TextStyles.Label).text = DescribeReward(province);
            Button go = row.transform.AddButton(ButtonKind.Main, "ui/ID_ATTACK", () =>
            {
                IAttackController controller = services.Require<IAttackController>();
                // The callback ignores its argument and fills the list again, so a changed set of
                // targets shows without reopening the window.
                controller.SetVictimProvince(new VictimProvince(province, new ProvinceInfoBuilder(services.Require<ICurrencyRepository>(), services.Require<IInterpreter>()), _ => FillFrom(services)));
                controller.Activate(cancelledCallback: null);
            });
            // With an empty team the rows are still listed, but no button can be pressed, and
            // offReason holds the hint that explains it.
            go.interactable = hasTeam;
            go.offReason = new Hint(interpreter.Translate("ui/ID_NOBODY_CAN_FIGHT"), interpreter.Translate("ui/ID_NOBODY_CAN_FIGHT_ABOUT"));
        }

        string DescribeReward(IProvince province)
        {
            // The reward is left out when an enemy army holds the province or the storage reports
            // an earlier conquest by the user; either one is enough.
            if (province.hasEnemyArmy || services.Require<IWarmodeStorage>().GetProvinceWasConquestByUser(province.id)) return interpreter.Translate("ui/ID_PROVINCE_LOST");
            return services.Require<IRewardInfoBuilder>().BuildFor(services.Require<IRewardBuilder>().BuildFrom([province.rewardConfig]), RewardInfoPurpose.Warmode).GetRewardsTextList();
        }
    }
}

internal sealed class ProvincesListTemplate : ViewTemplate<ProvincesList>
{
    /// <summary>
    /// Must stay equal to ProvincesList.Path, which OpenFor uses to ask for the view.
    /// </summary>
    public override string path => "Metagame/UI/Widgets/ProvincesList";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ProvincesList", parent, width: 760, height: 560);
        window.AddTitle("ui/ID_PROVINCES_LIST");
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        // Born hidden, because OpenFor has to fill the rows before it opens the window.
        ProvincesList view = window.top.Add(new ProvincesList
        {
            bornVisible = false, fadeBackground = true, closeOnBackground = true, animatedPart = window.animatedPart, rows = list.content,
        });
        window.AddClose(view.Close);
        return window.top;
    }
}
