/*
 * Checks that KeptView connects its window once and shows it to everyone who asked. The test plays
 * the loader: asked keeps the callbacks until the test answers them, and told records what
 * happened in which order.
 */
namespace Viruzurive.Tests.Core.Assets;

public sealed class KeptViewTests
{
    private readonly List<Action<string?>> asked = [];
    private readonly List<string> told = [];
    private readonly KeptView<string> window;

    public KeptViewTests()
    {
        window = new(asked.Add);
    }

    [Fact]
    public void Whoever_asks_twice_while_it_is_on_its_way_has_it_connected_once()
    {
        Use();
        Use();
        foreach (Action<string?> answer in asked)
            answer("window");
        // The window is there by now, so it is shown at once and no third request is made.
        Use();
        Assert.Equal(["connected", "shown", "shown", "shown"], told);
        Assert.Equal(2, asked.Count);

        window.Forget();
        Use();
        Assert.Equal(3, asked.Count);
    }

    [Fact]
    public void Without_a_window_nobody_waits_and_the_next_one_asks_again()
    {
        Use();
        asked[0](null);
        Use();
        // The second Use is still unanswered, so "missing" stands here only once.
        Assert.Equal(["missing"], told);
        Assert.Equal(2, asked.Count);
    }

    private void Use() => window.Use(_ => told.Add("shown"), _ => told.Add("connected"), () => told.Add("missing"));
}
