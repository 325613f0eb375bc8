using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Sound;
using Viruzurive.Engine.Stages;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.Platform;
using Viruzurive.Game.Start;

namespace Viruzurive.Gallery.Pages.Lessons;

/// <summary>What a new player sees first. For a picture somebody plays it.</summary>
public sealed class FirstBattlePage : GalleryPage
{
    private const float MostSeconds = 60;

    public override string name => "lesson-first-battle";
    public override float seconds => 12;

    public override void Build(Stage stage)
    {
        string? language = Localization.table?.language;
        double Now() => stage.world.time.realNow;
        string folder = Directory.CreateTempSubdirectory("viruzurive-gallery-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        GamePlatform platform = new(ContentFolder.Find(), folder, () => isHeard ? SpeakerDevice.Open(Now) : new SilentDevice(Now))
        {
            pictureFolder = Path.Combine(AppContext.BaseDirectory, "pictures"),
        };
        if (language is not null) platform.texts.language = language;
        platform.preferences.SetInt("GLANG_SELECTED", 1);
        platform.preferences.SetText("LGSSID", "00-00");
        GameHost host = new(stage.machine, platform);
        host.Start(toMenu: false);
        stage.world.scenes.Find<Splash>()?.Skip();
        for (double end = Now() + MostSeconds; SceneManager.Context?.activeUnit is null; stage.machine.Step(.03f, draws: false))
            if (Now() > end) throw new TimeoutException("The game stands still.");
        if (isHeard) return;
        LessonPupil pupil = new(stage) { mostActs = int.Parse(Environment.GetEnvironmentVariable("ACTS") ?? "999") };
        if (pupil.mostActs < 999) while (pupil.acts < pupil.mostActs) stage.machine.Step(.03f, draws: false);
    }
}
