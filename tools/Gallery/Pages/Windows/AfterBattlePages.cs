/*
 * Shows two windows that follow a battle, without fighting one: the advice after a defeat and the
 * choice of a hero to revive. Each page makes a SampleRoster, looks up heroes in it by id and
 * wraps their pictures in private records that implement the interfaces the view reads. The view
 * is filled first and opened last.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.BattleSetup.Revival;
using Viruzurive.Metagame.Warmode.Tips;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>The advice after a lost battle for a province.</summary>
public sealed class WarmodeTipPage : WindowPage
{
    public override string name => "province-tip";

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        WarmodeTipView view = canvas.MakeView<WarmodeTipView>("Metagame/UI/Widgets/WarmodeTipView");
        view.FillWith(new Tip([.. new[] { "ALDOUS", "WREN", "IRIAM" }.Select(id => roster.Heroes.GetHeroBy(id)!.miniAvatarResource)]));
        view.Open();
    }

    /// <summary>
    /// Gives the view fixed answers: of the eight improvements, vitality, might and dexterity are
    /// advised. The two texts are localization keys, not words to be shown as they are.
    /// </summary>
    private sealed record Tip(IReadOnlyList<IHeroResource> heroes) : IWarmodeTipInfo
    {
        public string provinceNameLocalizationId => "provinces/ID_NINE_RICKS_NAME";
        public string tacticsLocalizationId => "tips/ID_TIP_BEHIND";
        public bool improveVitality => true;
        public bool improveMight => true;
        public bool improveRegeneration => false;
        public bool improveIntelligence => false;
        public bool improveLuck => false;
        public bool improveDexterity => true;
        public bool improveArmor => false;
        public bool improveKindred => false;
    }
}

/// <summary>The window after a battle in which two heroes have fallen and one can be revived.</summary>
public sealed class RevivePage : WindowPage
{
    public override string name => "battle-revive";

    protected override void Open(Stage stage, Transform canvas)
    {
        SampleRoster roster = new(stage, canvas);
        ChooseHeroToReviveView view = canvas.MakeView<ChooseHeroToReviveView>("Metagame/UI/Dialogs/ChooseHeroToRevive");
        view.FillWithHeroes([.. new[] { "ALDOUS", "WREN" }.Select(id => new Fallen(roster.Heroes.GetHeroBy(id)!.avatarResource, id))]);
        // The id must be among the heroes passed just before, so the selection comes after the
        // filling.
        view.SetHeroSelected("WREN");
        // The revival costs 20 gold; the 0 between them is the icon's index.
        view.SetPrice(new Price(20, 0, "gold"));
        view.Open();
    }

    private sealed record Fallen(IHeroResource icon, string heroId) : IHeroToReviveInfo;

    private sealed record Price(int price, int iconIndex, string currency) : IRevivePriceInfo;
}
