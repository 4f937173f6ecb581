/*
 * Checks which control a finger reaches and when a press becomes a click, a drag or nothing.
 * AddButton writes a button's name into _heard when it is clicked, so the tests compare that list
 * with the names expected, in order. TestCanvas sends touches and steps a frame after each; extra
 * World.Run calls let time pass where clicks depend on how long something has been visible or the
 * hand at rest. AddList builds the scrolled list that several tests share.
 */
using System.Numerics;

namespace Stage.Tests.Interface;

public sealed class PointerTests : IDisposable
{
    private readonly TestCanvas _ui = new();
    private readonly List<string> _heard = [];

    public void Dispose() => _ui.Dispose();

    [Fact]
    public void The_topmost_thing_takes_the_finger_and_parents_hear_what_it_leaves()
    {
        AddButton(_ui.Root, "below", 0, 0);
        var box = _ui.Root.AddImage("box", null, 0, 0, 400, 400);
        var button = AddButton(box.Object, "button", 0, 0);
        button.Object.AddImage("icon", null, 0, 0, 20, 20);
        // The icon lies on top but doesn't handle clicks, so its parent, the button, gets this
        // one. At (90, 90) only box is hit.
        _ui.Tap(5, 5);
        _ui.Tap(90, 90);
        Assert.Equal(["button"], _heard);

        // Groups switch off or let through, and what is cut off by a mask can't be felt.
        var group = box.Object.AddComponent<CanvasGroup>();
        // A group that isn't interactable still catches the finger: its button stays silent and
        // nothing reaches the one below.
        group.IsInteractable = false;
        _ui.Tap(5, 5);
        Assert.Equal(["button"], _heard);
        group.CatchesPointer = false;
        _ui.Tap(30, 30);
        Assert.Equal(["button", "below"], _heard);
        group.CatchesPointer = group.IsInteractable = true;
        // The mask shows x 50 to 350, so box is cut off at (5, 5) although it still reaches there.
        var mask = _ui.Root.AddBox("mask", 200, 0, 300, 300);
        mask.AddComponent<Mask>();
        box.Object.SetParent(mask);
        _ui.Tap(5, 5);
        Assert.Equal(["button", "below", "below"], _heard);
    }

    [Fact]
    public void What_is_shrunk_to_nothing_is_nowhere_and_takes_no_finger()
    {
        AddButton(_ui.Root, "below", 0, 0);
        var box = _ui.Root.AddImage("box", null, 0, 0, 400, 400).Object;
        // Both axes, then x alone, then y alone are zero; each leaves no area to hit.
        foreach (var size in (Vector3[])[new(0), new(0, 1, 1), new(1, 0, 1)])
        {
            box.LocalScale = size;
            _ui.Tap(5, 5);
        }

        Assert.Equal(["below", "below", "below"], _heard);
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_thing_without_a_drag()
    {
        AddButton(_ui.Root, "left", -100, 0);
        AddButton(_ui.Root, "right", 100, 0);
        _ui.Press(-100, 0);
        Assert.True(_ui.World.Pointers.IsOverInterface(0));
        _ui.Move(100, 0);
        _ui.Lift(100, 0);
        _ui.Press(-100, 0);
        _ui.Move(0, 100);
        // Nothing lies at (0, 100), so the answer goes by where the finger was pressed.
        Assert.True(_ui.World.Pointers.IsOverInterface(0));
        // The finger is back on the button when it lifts. The button isn't in a list, so the way
        // there and back was no drag.
        _ui.Lift(-100, 10);
        Assert.Equal(["left"], _heard);
        _ui.Press(0, 300);
        Assert.False(_ui.World.Pointers.IsOverInterface(0));
        _ui.Lift(0, 300);

        var (view, _) = AddList();
        // The content begins at -140, the upper edge of the view, so 310 below that is -450, where
        // the presses go.
        AddButton(view.Content!.Object, "entry", 0, 0).Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, -310, 100, 100);
        _ui.Press(0, -450);
        _ui.Lift(30, -450); // A slip across the list.
        _ui.Press(0, -450);
        _ui.Move(0, -350);
        // The entry has moved along with the finger and is still under it, but a drag of the list
        // is no click.
        _ui.Lift(0, -350);
        Assert.Equal(["left", "entry"], _heard);
    }

    [Fact]
    public void Clicks_are_counted_and_can_be_swallowed_and_one_finger_can_own_the_interface()
    {
        var counter = _ui.Root.AddImage("counter", null, 0, 0, 100, 100).Object.AddComponent<ClickCounter>();
        _ui.Tap(0, 0);
        _ui.Tap(0, 0);
        // A pause of 0.4 seconds starts the count again at one.
        _ui.World.Run(0.4);
        _ui.Tap(0, 0);
        Assert.Equal([1, 2, 1], counter.Counts);

        _ui.World.Pointers.MayClick = _ => false;
        _ui.Tap(0, 0);
        Assert.Equal(3, counter.Counts.Count);
        _ui.World.Pointers.MayClick = null;

        _ui.World.Pointers.TakesOnlyOneFinger = true;
        // Finger 1 rests on an empty place and still keeps the interface to itself until it lifts.
        _ui.Press(300, 300, finger: 1);
        _ui.Press(0, 0);
        _ui.Lift(0, 0);
        Assert.Equal(3, counter.Counts.Count);
        _ui.Lift(300, 300, finger: 1);
        _ui.Tap(0, 0);
        Assert.Equal(4, counter.Counts.Count);
    }

    /// <summary>
    /// What counts is how long the new button has been there, not the time since the first tap: 0.3
    /// + 0.2 seconds are too short, 0.4 in view are enough. A refused tap doesn't fall through to
    /// the button underneath either.
    /// </summary>
    [Theory]
    [InlineData(0, 0.1, false)]
    [InlineData(0, 0.3, false)]
    [InlineData(0.3, 0.2, false)]
    [InlineData(0, 0.4, true)]
    public void A_double_click_never_hits_what_it_has_brought_up(double loading, double seen, bool isHeard)
    {
        AddButton(_ui.Root, "open", 0, 0);
        _ui.Tap(5, 5);
        _ui.World.Run(loading);
        AddButton(_ui.Root, "answer", 0, 0);
        _ui.World.Run(seen);
        _ui.Tap(7, 4);
        Assert.Equal(isHeard ? ["open", "answer"] : ["open"], _heard);
    }

    [Fact]
    public void Quick_hands_hit_what_was_there_before()
    {
        AddButton(_ui.Root, "left", -50, 0);
        // Each click on the right button brings up a new one elsewhere. That must not block the
        // buttons that were there before, nor the new one, which lies away from the earlier taps.
        AddButton(_ui.Root, "right", 50, 0).Clicked += () => AddButton(_ui.Root, "far", 0, 300);
        _ui.Tap(-2, 0);
        _ui.Tap(2, 0);
        _ui.Tap(2, 0);
        _ui.Tap(0, 300);

        // All but what costs something, until they rest.
        AddButton(_ui.Root, "price", 300, 300).IsReadFirst = true;
        for (var i = 0; i < 9; i++)
        {
            _ui.Press(300, 300);
            // Holding for 0.3 seconds doesn't count as rest; only 0.1 passes between lift and next
            // press.
            _ui.World.Run(0.3);
            _ui.Lift(300, 300);
            _ui.World.Run(0.1);
        }

        Assert.Equal(["left", "right", "right", "far"], _heard);

        // Whoever had the time to read it may be as quick as he likes.
        _ui.World.Run(0.4);
        _ui.Tap(0, 300);
        // Another click has just gone before, but the button was in view during the rest.
        _ui.Tap(300, 300);
        Assert.Equal(["far", "price"], _heard[^2..]);

        // A list that is flicked again and again brings another entry under the finger each time.
        var (view, _) = AddList();
        AddButton(view.Content!.Object, "entry", 0, 0).Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, -310, 100, 100);
        for (var i = 0; i < 2; i++)
        {
            _ui.Press(0, -450);
            _ui.Move(0, -410);
            _ui.Lift(0, -410);
        }

        Assert.True(view.Content.AnchoredPosition.Y > 50);

        // So does the wheel, while the mouse rests.
        _heard.Clear();
        for (var i = 0; i < 4; i++)
        {
            var name = $"entry {i}";
            AddButton(view.Content.Object, name, 0, 0).Object.GetUiRect().AnchorAt(0.5f, 1).Place(0, -1050 - (i * 90), 90, 90);
        }

        // Entry 0 then lies at -140 - 1050 + 740 = -450. One notch of the wheel moves 90, the
        // height of an entry, so each tap finds the next one there.
        view.Content.AnchoredPosition = new(0, 740);
        for (var i = 0; i < 4; i++)
        {
            _ui.Tap(0, -450);
            _ui.World.Input.TurnWheel(-1);
            _ui.World.Run(0.05);
        }

        Assert.Equal(["entry 0", "entry 1", "entry 2", "entry 3"], _heard);
    }

    /// <summary>
    /// All frames are longer than LongestFrame. A lift is followed by one step more than
    /// restingFrames: three calm frames let a click through, a single one doesn't, even if it lasts
    /// a second.
    /// </summary>
    [Theory]
    [InlineData(0.25, 2, true)]
    [InlineData(0.25, 0, false)]
    [InlineData(1, 0, false)]
    public void However_slow_the_frames_a_calm_hand_buys_and_a_busy_one_does_not(double frame, int restingFrames, bool isHeard)
    {
        _ui.World.Clock.LongestFrame = 0.1;
        AddButton(_ui.Root, "price", 0, 0).IsReadFirst = true;
        for (var i = 0; i < 9; i++)
        {
            // Reports straight to the input, because the helpers of the canvas step by 1/60
            // second. The pixel is the middle of the canvas.
            _ui.World.Input.TouchDown(0, new(960, 540));
            _ui.World.Step(frame);
            _ui.World.Input.TouchUp(0, new(960, 540));
            for (var rest = 0; rest <= restingFrames; rest++) _ui.World.Step(frame);
        }

        Assert.Equal(isHeard, _heard.Count > 0);
    }

    [Fact]
    public void A_list_is_dragged_glides_springs_back_and_keeps_few_entries()
    {
        var (view, list) = AddList();
        _ui.World.Step(0.1);
        // Four entries of 100 fill the view of 400; a few more may wait at its edges.
        Assert.InRange(list.Shown.Count, 4, 6);
        Assert.Equal(1, view.VerticalPosition);

        _ui.Press(0, -450);
        for (var y = -450; y < -200; y += 25) _ui.Move(0, y);
        var atRelease = view.Content!.AnchoredPosition.Y;
        // The last move is at -225, so the finger has gone 225 and the content about as far.
        Assert.InRange(atRelease, 190, 260);
        _ui.Lift(0, -200);
        _ui.World.Run(3);
        Assert.True(view.Content.AnchoredPosition.Y > atRelease + 20);
        // Entries are used again for other rows, so the text must agree with the row each one now
        // shows.
        Assert.All(list.Shown, entry => Assert.Equal($"Entry {entry.Key}", entry.Value.GetComponentInChildren<Label>()!.Text));
        Assert.DoesNotContain(0, list.Shown.Keys);

        view.VerticalPosition = 1;
        _ui.Press(0, -300);
        _ui.Move(0, -500);
        // The finger pulls 200 beyond the upper end; the content gives way by less and springs
        // back to 0 later.
        Assert.InRange(view.Content.AnchoredPosition.Y, -199, -20);
        _ui.Lift(0, -500);
        _ui.World.Run(1);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.01);
        _ui.World.Input.TurnWheel(-2);
        _ui.World.Step(0.1);
        Assert.Equal(180, view.Content.AnchoredPosition.Y, 0.01);
        // Counts inactive labels too, the template's among them, against a hundred rows.
        Assert.True(_ui.Root.GetComponentsInChildren<Label>(true).Count < 12);
    }

    [Fact]
    public void A_canvas_over_the_screen_lies_above_all_others_and_needs_no_camera()
    {
        AddButton(_ui.Root, "below", 0, 0);
        var curtain = new SceneObject("curtain");
        curtain.AddComponent(new Canvas { IsOverScreen = true, SortingLayer = "Default" });
        AddButton(curtain, "curtain", 0, 0);
        _ui.Tap(10, 10);
        _ui.World.Drawing.MainCamera!.Object.DestroyNow();
        // Without a camera the curtain can still be tapped, and a single pass still draws.
        _ui.Tap(10, 10);
        Assert.Equal(["curtain", "curtain"], _heard);
        _ui.World.Drawing.Collect();
        Assert.Single(_ui.World.Drawing.Passes);
    }

    private Button AddButton(SceneObject parent, string name, float x, float y)
    {
        var button = parent.AddButton(name, null, x, y, 100, 100);
        button.Clicked += () => _heard.Add(name);
        return button;
    }

    /// <summary>A view of 400 × 400 below the middle of the screen on a hundred entries of 100.</summary>
    private (ScrollView View, RecycledList List) AddList()
    {
        var area = _ui.Root.AddImage("list", null, 0, -340, 400, 400).Object;
        area.AddComponent<Mask>();
        var content = area.AddBox("content").GetUiRect();
        // With pivot and anchor at the upper edge, a position of 0 is the top of the list, and y
        // grows as it is scrolled down.
        content.Pivot = new(0.5f, 1);
        content.AnchorAt(0.5f, 1).Place(0, 0, 400, 400);
        var view = area.AddComponent<ScrollView>();
        view.Content = content;
        var entry = content.Object.AddBox("entry");
        entry.AddLabel("text", "", 0, 0, 300, 50);
        var list = content.Object.AddComponent<RecycledList>();
        list.Entry = entry;
        list.EntrySize = new(400, 100);
        list.Fill = static (index, thing) => thing.GetComponentInChildren<Label>()!.Text = $"Entry {index}";
        list.Count = 100;
        // The entry is only a template and would otherwise stand in the view itself.
        entry.SetActive(false);
        return (view, list);
    }

    private sealed class ClickCounter : Component, IClickHandler
    {
        public List<int> Counts { get; } = [];

        public void OnPointerClick(PointerEvent pointer) => Counts.Add(pointer.ClickCount);
    }
}
