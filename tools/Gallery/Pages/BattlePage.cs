using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle on one of the game's maps, as the game plays it.</summary>
public class BattlePage : GalleryPage
{
    public override string name => "battle";
    public override float seconds => 12;

    protected virtual string map => "meadow_ford";
    protected virtual LevelConfig level =>
        new()
        {
            levelName = map,
            player = ["WREN", "ALDOUS", "MOREL"],
            enemy = ["VILLAGE_GUARD", "BONE_REAPER", "ORC_HORNBLOWER"],
        };

    /// <summary>The number of cells that fill the screen's height; none for the view with which a battle begins.</summary>
    protected virtual float? cells => null;

    /// <summary>Whether the developers' tools are available.</summary>
    protected virtual bool isDevelopment => false;

    protected virtual BattleInjection MakeInjection() => new DefaultBattleInjection();

    /// <summary>Whether the battle starts. Otherwise it stands ready, and nobody acts.</summary>
    protected virtual bool starts => true;

    public override void Build(Stage stage)
    {
        string? language = Localization.table?.language;
        string folder = Directory.CreateTempSubdirectory("viruzurive-gallery-").FullName;
        GamePlatform platform = new(ContentFolder.Find(), folder, () => OpenSound(() => stage.world.time.realNow))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
            isDevelopment = isDevelopment,
        };
        ForgetAtExit(platform);
        if (language is not null)
            platform.texts.language = language;
        GameHost host = new(stage.machine, platform);
        if (isHeard)
            AddSounds(platform.sound);
        stage.world.scenes.Load(SceneManager.SceneName);
        SceneManager scene = SceneManager.Get!;
        scene.StartRoutine(new UiGameHudSandbox(MakeInjection()).Load(level, starts: false));
        stage.RunUntil(() => scene.context.activeUnit is not null);
        if (cells is { } wanted)
            scene.gameCamera.zoomValue = wanted;
        if (starts)
            BattleInjection.current!.StartGame();
        else
            scene.uiGameHud.PlayTeamHealthBarAnimation(); // the start would do it
    }

    /// <summary>
    /// Loads all sounds of battles. The game only loads those of its fighters, but on these pages any fighter may appear.
    /// </summary>
    private static void AddSounds(SoundSystem sound)
    {
        foreach (string set in sound.library.table.sets.Keys.Concat(sound.library.table.groups.Keys))
            sound.groups.AddSet(set);
        sound.music.StartPlaylist("battle");
        sound.surroundings.Enter("plain");
    }
}
