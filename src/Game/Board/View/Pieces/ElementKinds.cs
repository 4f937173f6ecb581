namespace orvel.game;

/// <summary>Finds the class that shows a kind by its name: ElementWaffle for a Waffle.</summary>
internal static class ElementKinds
{
    private static readonly Dictionary<ElementType, Type> Classes = Enum.GetValues<ElementType>()
        .ToDictionary(type => type, type => typeof(Element).Assembly.GetType(typeof(Element).FullName + type) ?? typeof(Element));

    private static readonly Dictionary<ElementType, ElementLook> Looks =
        Classes.Keys.ToDictionary(type => type, type => Create(type).Look);

    public static ElementLook Of(ElementType type) => Looks.GetValueOrDefault(type, Looks[ElementType.None]);

    /// <summary>The template of the art for a kind.</summary>
    public static string ArtOf(ElementType type) => Of(type).Art ?? ElementModel.PRE_RES_PATH + type;

    /// <summary>The same for a piece, whose kind may have several.</summary>
    public static string GetResPath(this ElementModel piece) =>
        ElementModel.PRE_RES_PATH + piece.type + Of(piece.type).Variant?.Invoke(piece);

    /// <summary>Adds the view of a kind to an object.</summary>
    public static Element AddTo(SceneObject holder, ElementType type) => holder.AddComponent(Create(type));

    private static Element Create(ElementType type) =>
        (Element)Activator.CreateInstance(Classes.GetValueOrDefault(type, typeof(Element)))!;
}
