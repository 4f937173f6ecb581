namespace Stage;

/// <content>Copies of whole trees.</content>
public sealed partial class SceneObject
{
    /// <summary>
    /// A copy of this object and all below it, named "… (Clone)" without the blank. References inside the tree point into
    /// the copy, references outside stay shared. The copy's components are created before this call returns.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorld = false)
    {
        var copier = new TreeCopier();
        SceneObject copy = null!;
        World.Scenes.Assemble(null, () => copy = CopyTree(copier));
        copier.Finish();
        copy.Name = Name + "(Clone)";
        if (keepWorld && Parent != null) new WorldPose(this).ApplyTo(copy);

        if (parent != null) copy.Attach(parent, keepWorld);
        else (World.Assembling == 0 ? World.Scenes.Active : World.Scenes.Assembled)?.AddRoot(copy);
        if (World.Assembling == 0 && parent is not { IsAssembled: true }) copy.Wake();
        return copy;
    }

    private void Attach(SceneObject parent, bool keepWorld)
    {
        var pose = keepWorld ? new WorldPose(this) : default;
        Parent = parent;
        parent._children.Add(this);
        MarkMoved();
        if (keepWorld) pose.ApplyTo(this);
        ParentChanged(keepWorld);
        parent.ChildrenChanged();
    }

    private SceneObject CopyTree(TreeCopier copier)
    {
        var copy = new SceneObject(World, Name, null)
        {
            _activeSelf = _activeSelf,
            _localPosition = _localPosition,
            _localRotation = _localRotation,
            _localScale = _localScale,
        };
        copier.Remember(this, copy);
        foreach (var component in _components)
        {
            var twin = component.CopyFor(copy);
            copy._components.Add(twin);
            copy.ComponentsChanged(twin);
            copier.Remember(component, twin);
        }

        foreach (var child in _children)
        {
            var twin = child.CopyTree(copier);
            twin.Parent = copy;
            copy._children.Add(twin);
        }

        return copy;
    }
}
