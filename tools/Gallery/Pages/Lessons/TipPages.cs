using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene.Status;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>The tip on the map when the spell book is opened for the first time.</summary>
public class MapTipPage(string pageName) : WarmodePage
{
    public MapTipPage()
        : this("tip-map") { }

    public override string name => pageName;

    protected override void Prepare(GamePlatform platform) => SkipFirstSteps(platform);

    internal static void SkipFirstSteps(GamePlatform platform)
    {
        foreach (string lesson in (string[])["CITYBUILDER_INTRO_INFO", TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL])
            platform.preferences.SetInMap("collection_" + TutorialStorage.STORAGE_ID, "SC_" + lesson, "1");
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(3);
        ReadAll<TextWithImageTutorialPopup>(stage);
        services.Require<ISpellBookController>().Show(SpellSrc.SpellType.NORMAL);
        stage.Run(1);
    }

    internal static void ReadAll<T>(Stage stage)
        where T : TutorialMessage
    {
        // Clicks on the tip's words. A click beside them would close the tip too, but also reach what lies there.
        while (stage.world.scenes.FindAll<T>().FirstOrDefault(message => message.state == State.Opened) is { } message)
        {
            stage.Click(message.workingArea.worldMiddle);
            stage.Run(1);
        }
    }
}

/// <summary>The tip in a battle when the player sees something on the field for the first time.</summary>
public class CellTipPage(string pageName) : MapTipPage(pageName)
{
    public CellTipPage()
        : this("tip-cell") { }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        ReadAll<TextWithImageTutorialPopup>(stage);
        ProvinceAttack attack = new(services);
        stage.world.scenes.Find<GameRunner>()!.StartBattleRegime(attack.SetUp(attack.targets.First()));
        RunUntil(stage, () => stage.world.scenes.Find<BigTutorPopup>() is { state: State.Opened });
        stage.Run(2);
    }
}

/// <summary>The tip in a battle after the first critical strike.</summary>
public sealed class BattleTipPage() : CellTipPage("tip-battle")
{
    protected override void Play(Stage stage)
    {
        base.Play(stage);
        ReadAll<BigTutorPopup>(stage);
        services.Require<BattleLogicStatusProvider>().OnSpellLuck?.Invoke();
        stage.Run(1);
    }
}
