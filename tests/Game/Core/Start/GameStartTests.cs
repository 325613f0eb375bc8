using Viruzurive.Engine.Objects;
using Viruzurive.Game.Core.Audio;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Core.Start;

namespace Viruzurive.Tests.Game.Core.Start;

public sealed class GameStartTests
{
    [Fact]
    public void The_logos_follow_each_other_while_the_interface_is_loaded()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path);
        Splash splash = game.Stage.world.scenes.Find<Splash>()!;
        List<(double, string, bool)> seen = [];
        splash.OnCompleted += success => seen.Add((Math.Round(game.Stage.world.time.now), splash.spriteRenderer.sprite!.name, success));
        game.Stage.Run(2.2f);

        Assert.Equal([(2, "game", true)], seen);
        Assert.NotNull(game.Services.Get<Transform>(SubsystemIdentity.UI_MANAGER));
        Assert.Equal(1, game.Services.Require<IAudioPlayer>().musicVolume);
    }
}
