namespace OrvelCore;

/// <content>The buttons and boxes of the brush menus. They are made once, and every menu uses them again.</content>
public sealed partial class Editor_Window_LevelEditor
{
    private const float SlotWidth = 128, SlotHeight = 96;
    private const int Columns = 4;

    /// <summary>To make and to paint this many for the first time leaves a frame some room.</summary>
    private const int PicturesAFrame = 8;

    /// <summary>Pictures that the open menu still waits for.</summary>
    private readonly Queue<Action> _pictures = [];
    private readonly List<Button> _buttons = [];
    private readonly List<Toggle> _boxes = [];

    /// <summary>They fill the row of the back button. The words lie across all of them.</summary>
    private readonly List<SceneObject> _note = [];
    private SceneObject _slots = null!;
    private int _buttonsShown, _boxesShown;

    private void InitSVMainEditElements()
    {
        const int Slots = 41;
        _mainEdit = SidePanel.Add(Object, "SV_MainEdit", isLeft: false);
        _slots = _mainEdit.Object.AddList("Slots", 0, 0, 552, 960, Columns, SlotHeight);
        _slots.AddComponent<ToggleGroup>();
        for (var i = 0; i < Slots; i++)
            _buttons.Add(WithHolder(_slots.AddKey(SlotName("BTN_Preset", i), "", 0, 0, SlotWidth, null)));
        for (var i = 1; i < Columns; i++) _note.Add(_slots.AddBox("Note"));
        _note[0].AddWords("Text", "", 0, 0, (SlotWidth * _note.Count) - 20, 24);
        while (_boxes.Count < Slots) AddBoxSlot();
    }

    private static string SlotName(string kind, int index) => index == 0 ? kind : kind + index;

    private static T WithHolder<T>(T slot) where T : Control
    {
        slot.Object.AddBox("SG_Ani").SiblingIndex = 0;
        return slot;
    }

    /// <summary>A slot shows a picture, a name, or a picture with a small name below.</summary>
    private void Dress(Control slot, string text, Action<SceneObject>? preview)
    {
        slot.Object.SetActive(true);
        var label = slot.NameLabel();
        var holder = slot.Object.Find("SG_Ani")!;
        var hasBoth = text != "" && preview != null;
        label.Text = EditorTexts.Say(text);
        label.Size = hasBoth ? 20 : 24;
        label.Rect.Place(0, hasBoth ? -31 : 1, SlotWidth - 10, hasBoth ? 28 : SlotHeight - 12);
        holder.GetUiRect().Place(0, hasBoth ? 13 : 0, 100, 100);
        holder.LocalScale = new(new Vector2(hasBoth ? 0.64f : 0.86f), 1);
        if (preview != null) _pictures.Enqueue(() => preview(holder));
    }

    private void BringPictures()
    {
        for (var i = 0; i < PicturesAFrame && _pictures.TryDequeue(out var bring); i++) bring();
    }

    private void AddBoxSlot() => _boxes.Add(WithHolder(
        _slots.AddChoice(
            SlotName("CB_Preset", _boxes.Count), "", 0, 0, SlotWidth, false, null, _slots.GetComponent<ToggleGroup>())));

    private void HideAllEditElement()
    {
        _pictures.Clear();
        foreach (var slot in _buttons.Concat<Control>(_boxes))
        {
            slot.Object.SetActive(false);
            slot.Object.Find("SG_Ani").RemoveAllChildren();
        }

        foreach (var part in _note) part.SetActive(false);
        _buttonsShown = _boxesShown = 0;
    }

    private Button ShowButton(string text, Action? click, Action<SceneObject>? preview = null, Color? color = null)
    {
        var button = _buttons[_buttonsShown++];
        Dress(button, text, preview);
        button.GetComponent<Image>()!.Tint = color ?? EditorParts.Raised;
        button.RemoveListeners();
        if (click != null) button.Clicked += click;
        return button;
    }

    /// <summary>Puts words beside the back button, so that the boxes begin with a row of their own.</summary>
    private void ShowNote(string text)
    {
        foreach (var part in _note) part.SetActive(true);
        var words = _note[0].Find("Text")!.GetComponent<Label>()!;
        words.Text = EditorTexts.Say(text);
        words.Rect.AnchoredPosition = new(SlotWidth * (_note.Count - 1) / 2, 0);
    }

    /// <summary>Leaves a slot's whole height to its picture.</summary>
    private static void SetSideBySide(Control slot)
    {
        const float words = 40;
        slot.NameLabel().Rect.Place((words - SlotWidth) / 2 + 6, 0, words, SlotHeight - 16);
        var holder = slot.Object.Find("SG_Ani")!;
        holder.GetUiRect().Place((words / 2) + 2, 0, 100, 100);
        holder.LocalScale = new(0.78f, 0.78f, 1);
    }

    /// <summary>The first box of a menu is its choice from the start.</summary>
    private Toggle ShowBox(string text, Action chosen, Action<SceneObject>? preview = null)
    {
        if (_boxesShown == _boxes.Count) AddBoxSlot();
        var box = _boxes[_boxesShown++];
        box.RemoveListeners();
        box.SetSilently(_boxesShown == 1);
        Dress(box, text, preview);
        box.Changed += on =>
        {
            if (on) chosen();
        };
        if (_boxesShown == 1) chosen();
        return box;
    }
}
